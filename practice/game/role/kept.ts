import type { Role } from '../Role';

/** What a role keeps of a feature between two visits: `const ringsOf = kept('rings', () => ({ worn: 0 }))`. */
export const kept =
    <S>(name: string, create: () => S) =>
    (role: Role): S => {
        role.features ??= {};
        role.features[name] ??= create();
        return role.features[name] as S;
    };
