import { arena } from './arena';
import { field } from './field';
import { lairs } from './lairs';
import type { MapPlan } from './plan';
import { town } from './town';

/** The maps of the sample world; a new player starts on the first one. */
export const plans: readonly [MapPlan, ...MapPlan[]] = [town, field, ...lairs, arena];
