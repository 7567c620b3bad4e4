import { content } from '../../../content/feature';
import { NEVER } from '../../../content/tables/conditions';

export const PRODUCT = 350;
/** What is sold for money, once each; the first one is the patrol. */
export const PERKS = [
    { id: PRODUCT, name: '在线巡航', rmb: 30, showitem: '2002#50&3003#1' },
    { id: PRODUCT + 1, name: '远征军备', rmb: 68, showitem: '2003#100&1213#5&1021#20' },
    { id: PRODUCT + 2, name: '王侯之礼', rmb: 128, showitem: '3003#5&1213#10&4615#5' },
];
/** Slots of the route, and what each hour of it may be spent on. */
export const SLOTS = [1, 2, 3, 4];
const slotId = (slot: number): number => 4000 + slot;
const PLACES = [
    { id: 5001, name: '苍狼古道', conditions: '1', param: 131 },
    { id: 5002, name: '野猪田野', conditions: '2', param: 132 },
    { id: 5003, name: '山贼官道', conditions: '4', param: 133 },
    { id: 5004, name: '黑熊密林', conditions: '6', param: 134 },
    { id: 5005, name: '行尸荒冢', conditions: '7', param: 135 },
];
const START = 3;
const EMPTY = 10;

const slots = SLOTS.map(slot => ({ id: slotId(slot), name: `第${'一二三四'[slot - 1]}站`, conditions: '1' }));

/** A patrol that goes from place to place by itself, for those who have paid for it. */
export default content(() => ({
    tables: {
        patrolMap: {
            100001: { name: '在线巡航', conditions: NEVER, param: String(PRODUCT) },
            200001: { name: '自动复活', conditions: '1', param: '0' },
            200002: { name: '自动反击', conditions: '1', param: '0' },
            300001: { name: '巡航时间', conditions: '1', param: `0#0#${START}#${EMPTY}` },
            ...Object.fromEntries(slots.map(({ id, ...row }) => [id, { ...row, param: '0' }])),
            ...Object.fromEntries(PLACES.map(({ id, ...row }) => [id, { ...row, page: 1, param: String(row.param) }])),
        },
        patrolMaps: { 4: { 0: slots }, 5: { 1: PLACES } },
        recharge: Object.fromEntries(
            PERKS.map(({ id, name, rmb }) => [id, { id, rmb, name, desc: name, chongzhileixing: 2 }]),
        ),
        zhigouCfg: Object.fromEntries(
            PERKS.map(({ id, name, showitem }, at) => [
                id,
                { id, name, type: 1, condition2: '1', count: 1, index: at + 1, showitem },
            ]),
        ),
    },
    global: { 43474: String(PRODUCT) }, // what tomb raiders are offered
    opens: { 695: { 0: 1 }, 710: { 0: 1 }, 895: { 0: 1 }, 1425: { 0: 1 } },
}));
