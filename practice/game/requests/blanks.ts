import type { Session } from '../Session';

/** Requests whose answer may honestly say "nothing": request -> answer. */
export function answerBlank(_session: Session, _id: number): void {}
