import { expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { late, uim } from '#core/late';
import { baseLayer } from '#core/MainLayer';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { row } from '#core/tables/Row';
import { receive } from '#main/gallery';
import type { PopCommon } from '#ui/PopCommon';
import { watchScene } from '../../../tests/harness/scene';
import type { BossTuLuView } from '../handbook/BossTuLuView';
import type { PersonalBossPop } from '../personal/PersonalBossPop';
import type { BookBossPanel } from './BookBossPanel';
import { LingBaoBOSSMapPanel } from './LingBaoBOSSMapPanel';
import { returnOn } from './returns';

const scene = await watchScene('BossMaps');
const RUINS = 160002;
const way = (type: number): number => Number(cm.bossTiaoZhan[type]?.deliver);

it.each([
    { what: 'alive, whatever is said of its death', list: ['7#1'], times: ['7#5000'], back: 0 },
    { what: 'away for as long as this day of the server wants', list: ['7#0'], times: ['7#5000'], back: 65_000 },
    { what: 'unknown, when nobody saw it die', list: ['7#0'], times: ['8#5000'], back: undefined },
])('tells of a boss on a map: $what', ({ list, times, back }) => {
    const { monster } = cm;
    cm.monster = { 7: row('monster', { id: 7, reliveDelay: '30000#1|60000#9' }) };
    gd.serv.openDay = 4;
    gd.arpgInst.monsterPanelInfo2[1] = { mapId: 1, monsterList: list, monsterTimeList: times };
    expect(returnOn(1, row('bossTiaoZhan', { showid: '7' }))).toBe(back);
    cm.monster = monster;
});

it('leads to the boss whose head is chosen on the chosen map, and out of the handbook', async () => {
    const open = async (): Promise<BookBossPanel> => {
        await scene.show('handbook');
        return uim.getUI(UIType.BookBossPanel) as BookBossPanel;
    };
    let panel = await open();
    const second = panel.head_list.getCell(1);
    if (second) scene.tap(second);
    expect(scene.tap(panel.btn_go)[0]).toEqual([[72001, way(1202)]]);
    expect(uim.getUI(UIType.BookBossPanel)).toBeUndefined();
    panel = await open();
    const ruins = panel.map_list.getCell(1);
    expect(ruins && scene.tap(ruins)[0]).toEqual([[67079, RUINS]]);
    expect(ruins && scene.tap(ruins)[0]).toEqual([]);
    expect([panel.label_name.text, scene.tap(panel.btn_go)[0]]).toEqual(['波才', [[72001, way(1203)]]]);
});

it('tells at once that a new level opens the personal boss that the player looks at', async () => {
    await scene.show('alone');
    const { bossList, txt_condition } = uim.getUI(UIType.PersonalBossPop) as PersonalBossPop;
    const third = bossList.getCell(2);
    if (third) scene.tap(third);
    const before = txt_condition.text;
    gd.player.level = 10;
    gd.player.sendNotif(Notif.levelChanged);
    scene.frame();
    expect([before, txt_condition.text, bossList.selectedIndex]).toEqual(['需要达到9级', '', 2]);
});

it('enters a sky coffin only while entries are left', async () => {
    await scene.show('sky coffins');
    const page = (uim.getUI(UIType.HandBookPop) as PopCommon).page as BossTuLuView;
    const [first, second] = page.list_boss.cells;
    expect(first && scene.tap(first)[0]).toEqual([]);
    expect(second && scene.tap(second)[0]).toEqual([[71044, 28102]]);
    expect(scene.tap(page.btn_go)).toEqual([[], ['剩余挑战次数不足']]);
    receive(71045, { duplicateId: 28102, count: 1 });
    expect(scene.tap(page.btn_go)[0]).toEqual([[71002, 28102]]);
    expect(uim.getUI(UIType.HandBookPop)).toBeUndefined();
});

it.each([
    { used: 1, bought: 0, rewards: '1', purchases: '3' },
    { used: 5, bought: 0, rewards: '0', purchases: '3' },
    { used: 5, bought: 3, rewards: '0', purchases: '0' },
])('counts trial rewards: $used used, $bought bought', async ({ used, bought, rewards, purchases }) => {
    await scene.show('alone'); // below the panel
    cm.global[43250] = { value: '19#2#50#3#2' };
    const panel = baseLayer.popLayer.addChild(new LingBaoBOSSMapPanel());
    panel.show();
    receive(30016, {
        beans: [{ monsterType: 19, affiliationCount: used }],
        buyBeans: [{ monsterType: 19, bugAffiliationCount: bought }],
    });
    scene.frame();
    const asked: unknown[][] = [];
    const { AlertDialog } = late;
    late.AlertDialog = { ...AlertDialog, showAlertById: (...args) => asked.push(args) as never };
    scene.tap(panel.jiaBtn);
    late.AlertDialog = AlertDialog;
    expect([panel.label_rewardCount.text, panel.label_goCount.text]).toEqual([rewards, purchases]);
    expect(asked.map(([id, , values]) => [id, values])).toEqual(bought < 3 ? [[217, [3 - bought]]] : []);
    panel.preDis();
});
