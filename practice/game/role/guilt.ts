import type { Role } from '../Role';
import { kept } from './kept';

const recordOf = kept('guilt', () => ({ value: 0 }));

/** What a role carries for the innocent that it has slain; it colours the name. */
export const guiltOf = (role: Role): number => (role.features?.guilt ? recordOf(role).value : 0);

export function setGuilt(role: Role, value: number): void {
    recordOf(role).value = value;
}
