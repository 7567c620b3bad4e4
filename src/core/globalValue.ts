import { cm } from './cm';

/** A setting of the table `global` as text; '' when it is not set. */
export const globalText = (id: number): string => String(cm.global[id]?.value ?? '');

/** A setting of the table `global` as a number; 0 when it is not set. */
export const globalNumber = (id: number): number => Number(cm.global[id]?.value) || 0;

/** The NPC that stands for a boss while it is dead. */
export const tombNpc = (): number => globalNumber(9901);
