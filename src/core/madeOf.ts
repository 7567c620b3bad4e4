import { cm, type Tables } from './cm';

/** Makes something of a table when it is first asked for, and anew once the server's new tables have come. */
export function madeOf<N extends keyof Tables, T>(name: N, make: (table: Tables[N]) => T): () => T {
    let last: { table: Tables[N]; made: T } | null = null;
    return () => {
        if (last?.table === cm[name]) return last.made;
        const made = make(cm[name]);
        last = { table: cm[name], made }; // a large table that is read whole gives place to its rows
        return made;
    };
}
