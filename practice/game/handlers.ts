import type { OutId, Request } from '#net/messages/catalogue';
import type { Session } from './Session';

/** Request id -> what the server does with it. */
export type Handlers = { readonly [Id in OutId]?: (session: Session, ...args: Request<Id>) => void };

/** Keeps the ids and their arguments typed. */
export const handlers = <H extends Handlers>(table: H): H => table;
