/*
 * Checks the patrol's data and the healer's cool-down without a running game. Before each test a
 * fresh patrol is made and two shared lists are emptied, one collecting the messages shown to the
 * player and the other the notifications sent to observers.
 */
import { beforeEach, expect, it } from 'vitest';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { provide } from '#core/late';
import { Notif } from '#core/Notif';
import { AutoPatrolData } from './AutoPatrolData';
import { CureData } from './CureData';

const said: string[] = [];
const news: [id: number, data?: unknown][] = [];
let patrol: AutoPatrolData;

beforeEach(() => {
    said.length = news.length = 0;
    // The object has no prototype and only err, so a call to anything else on ncm would throw.
    provide({ ncm: Object.assign(Object.create(null), { err: (text: string) => said.push(text) }) });
    patrol = new AutoPatrolData();
    patrol.addObserver({ update: (id, data) => news.push(data === undefined ? [id] : [id, data]) });
});

it('works the chosen places in the order of their slots', () => {
    patrol.updateAutoPatrolInfo({
        setType: ['200001#1', '200002#0'],
        setPatrolMap: ['3#105', '1#101', '12#112', '2#103'],
    });
    expect([patrol.isAutoFuhuo, patrol.isAutoFanji, patrol.selcetMap(2), patrol.selcetMap(4)]).toEqual([
        true,
        false,
        103,
        0,
    ]);
    expect([patrol.checkMap(105), patrol.checkMap(3)]).toEqual([true, false]);
    const places = [0, 1, 2, 3, 4].map(() => {
        const place = patrol.patrolMap[patrol.curIndex];
        patrol.changeIndex();
        return place;
    });
    // Slots are sorted as numbers, so 12 comes after 3, and the fifth look is back at the first
    // place.
    expect(places).toEqual(['1#101', '2#103', '3#105', '12#112', '1#101']);
    // Five steps over four places left the index at 1, which lies past the end of a list of one
    // and so falls back to 0.
    patrol.updateAutoPatrolInfo({ setType: ['200002#1'], setPatrolMap: ['1#101'] });
    expect([patrol.curIndex, patrol.isAutoFuhuo, patrol.isAutoFanji]).toEqual([0, false, true]);
});

it('says once that it starts, and that it ends', () => {
    patrol.guajiState = true;
    // Setting the same state again returns early, so the start is announced once.
    patrol.guajiState = true;
    patrol.changeIndex(); // without places
    expect([said, news]).toEqual([
        ['开始自动巡航', '取消自动巡航'],
        [
            [Notif.patrolStateChanged, 1],
            [Notif.patrolStateChanged, 0],
        ],
    ]);
});

it('reminds of low health once more after the first cool-down of the healer', () => {
    const cure = new CureData();
    gd.arpgInst.hpRemindBol = false;
    // A cool-down of 0 does not use up the one reminder; the first call with 30 does.
    cure.updateCd(0);
    expect(gd.arpgInst.hpRemindBol).toBe(false);
    cure.updateCd(30);
    // The first number stays in seconds, while the second is the server time in ms at which they
    // end.
    expect([gd.arpgInst.hpRemindBol, cure.cureCd, cure.cureCd2]).toEqual([true, 30, DateUtil.serverNow() + 30_000]);
    gd.arpgInst.hpRemindBol = false;
    cure.updateCd(30);
    expect(gd.arpgInst.hpRemindBol).toBe(false);
});
