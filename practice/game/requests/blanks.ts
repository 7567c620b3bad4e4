import { blankAnswer, type InId } from '#net/messages/catalogue';
import { handlers } from '../handlers';
import type { Session } from '../Session';

/** Tells that there is nothing to tell. */
const nothing =
    (...ids: InId[]) =>
    (session: Session): void => {
        for (const id of ids) session.send(id, blankAnswer(id));
    };

/** Questions about features of which the practice world has no content; clients ask most of them when they enter. */
export const blankAnswers = handlers({
    4217: nothing(4218),
    8073: nothing(8074),
    222010: nothing(222012),
    232005: nothing(232007),
    254001: nothing(254002),
    266001: nothing(266003),
    272001: nothing(272002),
    273001: nothing(273004),
    283003: nothing(283001),
});
