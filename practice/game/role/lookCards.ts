import type { Role } from '../Role';
import { kept } from './kept';

/** Look -> how many of its cards went into it; the first one gives it. */
export const lookCards = kept('lookCards', (): Record<number, number> => ({}));

export const cardLevel = (role: Role, look: number): number => lookCards(role)[look] ?? 1;
