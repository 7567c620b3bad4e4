import { beforeEach, expect, it } from 'vitest';
import { Capability } from '#core/Capability';
import { cm } from '#core/cm';
import { uim } from '#core/late';
import { baseLayer } from '#core/MainLayer';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { js_gameVars } from '#core/settings';
import { row } from '#core/tables/Row';
import { Group } from '#kit/Group';
import { openViews } from '../../../tests/harness/views';
import { UIBase } from '../UIBase';
import { GuideManager } from './GuideManager';
import { MobileGuideManager } from './MobileGuideManager';

const BAG = 541;
const taps: string[] = [];

class BagPop extends UIBase {
    override createChildren(): void {
        super.createChildren();
        ['first', 'second'].forEach((name, at) => {
            const button = Object.assign(new Group(), { name, x: 100 + 200 * at, y: 300, width: 80, height: 50 });
            this.addChild(button).onTap(() => taps.push(name));
        });
    }
}

class RolePop extends UIBase {}

const screen = await openViews({ BagPop, RolePop });
cm.guideStepCfg[9] = ['first', 'second'].map((target, id) =>
    row('guideStepCfg', { id, uiType: BAG, target, text: '点击这里' }),
);
cm.guideStepCfg[10] = [row('guideStepCfg', { uiType: BAG, target: 'first', text: '双击这里', doubleTap: 1 })];
cm.guideCfg[20] = { 1: row('guideCfg', { id: 9, num: 1 }), 2: row('guideCfg', { id: 9, num: -1 }) };
cm.guideCfg[25] = { 1: row('guideCfg', { id: 9, num: 0 }) };
cm.global[188] = row('global', { value: '25#26' });

beforeEach(() => {
    taps.length = 0;
    uim.hide(BAG);
    uim.show(BAG);
});

const starts = (guides: GuideManager, trigger: unknown): number => {
    const before = guides.guideDic[9]?.curActivedTimes ?? 0;
    guides.update(Notif.taskGuide, trigger);
    const started = (guides.guideDic[9]?.curActivedTimes ?? 0) - before;
    guides.deleteLastlGuide();
    return started;
};

it('starts guides by number and by task, as often as the table allows', () => {
    const guides = new GuideManager();
    const tries = [
        9,
        300,
        null,
        { id: 20, state: 1 },
        { id: 20, state: 1 },
        { id: 20, state: 2 },
        { id: 20, state: 2 },
    ];
    expect(tries.map(trigger => starts(guides, trigger))).toEqual([1, 0, 0, 1, 0, 1, 1]);
    expect([0, 0].map(() => starts(guides, { id: 25, state: 1 }))).toEqual([1, 1]);
    js_gameVars.guide = true;
    expect(starts(guides, 9)).toBe(0);
    delete js_gameVars.guide;
    expect(starts(new MobileGuideManager(), 9)).toBe(0);
    Capability.mobileUI = true;
    expect([starts(guides, 9), starts(new MobileGuideManager(), 9)]).toEqual([0, 1]);
    Capability.mobileUI = false;
});

it('leads from one control to the next, and ends at a tap elsewhere', () => {
    const guides = new GuideManager();
    guides.active(9);
    const guide = guides.guideDic[9];
    screen.frame();
    screen.tap(140, 325);
    screen.frame();
    expect([taps, guide?._curStep, guide?._isDoing]).toEqual([['first'], 1, true]);
    screen.tap(140, 325);
    expect([taps, guide?._isDoing]).toEqual([['first'], false]);
    screen.tap(140, 325);
    expect(taps).toEqual(['first', 'first']);
});

it('waits for the second tap where it asks for two', () => {
    const guides = new GuideManager();
    guides.active(10);
    screen.frame();
    const isDoing = [1, 2].map(() => {
        screen.tap(140, 325);
        return guides.guideDic[10]?._isDoing;
    });
    expect(isDoing).toEqual([true, false]);
});

it('brings its window out from under one that was opened meanwhile', () => {
    const guides = new GuideManager();
    uim.show(UIType.RolePop);
    guides.active(9);
    screen.frame();
    expect(baseLayer.popLayer.children.at(-1)).toBe(uim.getUI(BAG));
    guides.deleteLastlGuide();
    uim.hide(UIType.RolePop);
});
