import { cm, type Tables } from './cm';

/** Makes something of a table when it is first asked for, and anew once the server's new tables have come. */
export function madeOf<N extends keyof Tables, T>(name: N, make: (table: Tables[N]) => T): () => T {
    let last: { table: Tables[N]; made: T } | null = null;
    return () => {
        const table: Tables[N] = cm[name];
        if (last?.table !== table) {
            const made = make(table);
            last = { table: cm[name], made }; // whoever goes through a large table puts another object in its place
        }
        return last.made;
    };
}
