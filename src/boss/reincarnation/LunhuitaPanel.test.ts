import { expect, it } from 'vitest';
import { cm } from '#core/cm';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { row } from '#core/tables/Row';
import { receive } from '#main/gallery';
import { blankAnswer } from '#net/messages/catalogue';
import type { PopCommon } from '#ui/PopCommon';
import { watchScene } from '../../../tests/harness/scene';
import type { LunhuitaPanel } from './LunhuitaPanel';

const scene = await watchScene('DailyTowers');
const level = (id: number, conditionParam: string, txt: string) =>
    row('conditions', { id, conditionType: 1, conditionParam, txt });

it.each([
    { condition: '', sent: [[240003]], says: [] },
    { condition: '9001', sent: [[240003]], says: [] },
    { condition: '9002', sent: [], says: [expect.stringContaining('需要99级')] },
    { condition: '9001&9002', sent: [], says: [expect.stringContaining('需要99级')] },
])('climbs on, or says what is missing: "$condition"', async ({ condition, sent, says }) => {
    await scene.show('reincarnation, ready');
    Object.assign(cm.conditions, { 9001: level(9001, '1', '需要1级'), 9002: level(9002, '99', '需要99级') });
    receive(240002, { ...blankAnswer(240002), layer: 2, count: 1, totalCount: 5, condition });
    const { page } = uim.getUI(UIType.LunhuitaPop) as PopCommon;
    expect(scene.tap((page as LunhuitaPanel).btn_go)).toEqual([sent, says]);
});
