import type { Role } from '../Role';

const names = new Set<string>();

/** What a role keeps of a feature between two visits: `const ringsOf = kept('rings', () => ({ worn: 0 }))`. */
export function kept<S>(name: string, create: () => S): (role: Role) => S {
    if (names.has(name)) throw new Error(`Two features of the practice world keep something as "${name}": rename one.`);
    names.add(name);
    return role => {
        role.features ??= {};
        role.features[name] ??= create();
        return role.features[name] as S;
    };
}
