import type { In, InId } from '../messages/catalogue';

/** A Control: message id -> what happens with what it carries. */
export type Takers = { readonly [Id in InId]?: (data: In<Id>) => void };
