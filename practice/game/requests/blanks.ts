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
    4204: (session, activityId) => session.send(4203, { activityId, times: 0, params: [] }),
    4217: nothing(4218),
    4221: nothing(4222),
    4236: nothing(4214),
    4243: nothing(4244),
    4286: nothing(4287),
    8071: nothing(8072),
    8073: nothing(8074),
    56007: nothing(56001, 56009),
    210001: nothing(210004),
    222010: nothing(222012),
    231001: nothing(231002),
    232005: nothing(232007),
    233001: nothing(233011),
    234002: nothing(234003),
    235001: nothing(235004),
    237001: nothing(237002),
    245001: nothing(245003),
    254001: nothing(254002),
    261001: nothing(261002),
    262003: nothing(262002, 262004),
    266001: nothing(266003),
    268003: nothing(268001),
    270001: nothing(270002),
    271001: nothing(271003),
    272001: nothing(272002),
    273001: nothing(273004),
    276001: nothing(276003),
    281004: nothing(281005),
    281007: nothing(281011),
    281012: nothing(281015),
    283003: nothing(283001),
    287003: nothing(287006),
    289001: nothing(289004),
    291001: nothing(291004),
});
