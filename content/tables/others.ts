import { NEVER } from './conditions';
import { table } from './table';

const drops = (id: number, type: number, typeName: string, name: string) => ({ id, type, typeName, name });

/** What automatic pick-up takes, by kind; each row has a setting of its number. */
export const pickup = table('pickup', {
    1: { 4001: drops(4001, 1, '装备', '全部装备') },
    2: { 4002: drops(4002, 2, '药品', '全部药品') },
    3: { 4003: drops(4003, 3, '材料', '全部材料') },
    4: { 4004: drops(4004, 4, '货币', '金币与元宝') },
});

const SYMBOLS = '@#+-*/=.!?:;()[]<>~…，。！？：；、（）《》“”‘’【】 ';

/** Characters allowed in chat besides letters, digits and ideographs; one a row. */
export const symbols = table('symbol', Object.fromEntries([...SYMBOLS].map((symbol, i) => [i + 1, { symbol }])));

/** Announcements of the server; `{a}` and so on are filled in. */
export const announcements = table('announce', {
    1: { announce: '{a}击败了{b}，威震涿郡！', channel: '1#4', sychannel: '1#4' },
    2: { announce: '渠帅程远志率众而来，各路义士速往涿水东岸！', channel: '1#4', sychannel: '1#4' },
    3: { announce: '恭喜{a}升至{b}级！', channel: '1', sychannel: '1' },
    6309: { announce: '{u}{a}在{p}', channel: '99', sychannel: '99' }, // where somebody stands
});

export const artifactLevels = table('killVip', {
    0: { level: 0, name: '未激活' },
    1: { level: 1, name: '灵魂收割', showCondition: NEVER },
});

/** Settings of the automatic patrol, which the sample world does not offer. */
export const patrols = table('patrolMap', {
    100001: { conditions: NEVER, param: '0' },
    200001: { conditions: NEVER, param: '0' },
    200002: { conditions: NEVER, param: '0' },
    300001: { conditions: NEVER, param: '0#0#0#0' },
});

/** Pages and codes of the operator's channels; the practice page belongs to none. */
export const channels = table('supervip', { 1: { channel: 0 } });
