import { handlers } from '../handlers';
import type { Session } from '../Session';

const says =
    (why: string) =>
    (session: Session): void =>
        session.refuse(why);

const noTrade = says('交易暂未开放');

/** What players can press although the practice world has nothing behind it. */
export const refusals = handlers({
    10029: noTrade,
    104001: noTrade,
});
