import { afterEach, expect, it } from 'vitest';
import { Capability } from '#core/Capability';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { baseLayer } from '#core/MainLayer';
import { Notif } from '#core/Notif';
import { js_gameVars } from '#core/settings';
import { row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import { Rect } from '#kit/Rect';
import { stage } from '#platform/stage';
import { openViews } from '../../tests/harness/views';
import { PopCommon } from './PopCommon';
import { radioButtom } from './tabs/radioButtom';
import { TabButton } from './tabs/TabButton';
import { UIBase } from './UIBase';

let hint = false;
const opened: unknown[] = [];

class Page extends UIBase {
    override refr(): void {
        super.refr();
        opened.push(this.opd.data);
        this.bindSubject(gd.bag);
    }

    override closed(): void {
        opened.push('closed');
    }
}

class Window extends PopCommon {
    protected override readonly tabs = ['零', '一', '二', '三', '四'].map(title => ({
        title,
        page: Page,
        data: () => new UIData(title),
        hint: () => hint,
    }));
}

const screen = await openViews({ KuafuPop: Window, ActivityPop: Window, BagPop: Window, Page });
const [KUAFU, ACTIVITY, BAG] = [314, 536, 541];
cm.conditions[1] = row('conditions', { id: 1, conditionType: 1, conditionParam: '99' });

afterEach(() => {
    for (const uiType of [KUAFU, ACTIVITY, BAG]) uim.hide(uiType);
    cm.open_level = {};
    opened.length = 0;
});

const show = (uiType: number, ...args: unknown[]): Window => {
    const view = uim.show(uiType, new UIData(undefined, ...args));
    if (!(view instanceof Window)) throw new Error('another window opened');
    return view;
};
const buttons = (view: Window): TabButton[] =>
    (view.radioList?.cells ?? []).filter((cell): cell is TabButton => cell instanceof TabButton);

it.each([
    { asked: 'a hidden tab', uiType: KUAFU, args: [3], tab: 1 },
    { asked: 'tab 0, which is the first', uiType: KUAFU, args: [0], tab: 1 },
    { asked: 'a tab', uiType: KUAFU, args: [2], tab: 2 },
    { asked: 'a hidden one by the second argument', uiType: ACTIVITY, args: [0, 3], tab: 3 },
])('opens on the right tab when asked for $asked', ({ uiType, args, tab }) => {
    cm.open_level[uiType] = { 0: row('open_level', { conceal: '1' }), 3: row('open_level', { conceal: '1' }) };
    const view = show(uiType, ...args);
    expect([view.currSelectRadioIndex, opened, view.txt_title.text]).toEqual([
        tab,
        ['零一二三四'.charAt(tab)],
        '零一二三四'.charAt(tab),
    ]);
});

it('lists locked tabs last, without a red dot, and keeps them closed', () => {
    cm.open_level[KUAFU] = { 1: row('open_level', { openCondition: '1' }) };
    hint = true;
    const view = show(KUAFU);
    expect(buttons(view).map(button => [button.radio.value, button.isPageBtn, button.data?.index])).toEqual([
        [0, 1, 0],
        [2, 1, 2],
        [3, 1, 3],
        [4, 1, 4],
        [1, 0, 1],
    ]);
    const dots = () => buttons(view).map(button => button.getChildByName('') !== null && button.children.length > 1);
    expect(dots()).toEqual([true, true, true, true, false]);
    screen.tapOn(buttons(view)[4] ?? view);
    expect([view.currSelectRadioIndex, view.occupation.selectedValue]).toEqual([0, 0]);
    hint = false;
    gd.angler.sendNotif(Notif.redDotsChanged);
    screen.frame();
    expect(buttons(view).map(button => button.children[1]?.visible ?? false)).toEqual(Array(5).fill(false));
});

it('takes taps beside its tabs, where fingers end up, but leaves those on its page alone', () => {
    const view = show(KUAFU);
    const [, second, third] = buttons(view);
    if (!second || !third) throw new Error('no tabs');
    const page: string[] = [];
    const content = Object.assign(new Rect(), { left: 0, right: 0, top: 0, bottom: 0 });
    view.group_page.addChild(content).onTap(() => page.push('page'));
    screen.frame();
    const beside = third.toStage(third.width + 20, third.height / 2);
    screen.tap(beside.x, beside.y);
    expect([view.currSelectRadioIndex, page]).toEqual([2, []]);
    const inside = view.group_page.toStage(view.group_page.width - 1, second.toStage(0, second.height / 2).y);
    screen.tap(inside.x, inside.y);
    expect([view.currSelectRadioIndex, page]).toEqual([2, ['page']]);
});

it('leaves what is seen beside its panel to the window behind, whose tabs come to the front', () => {
    const behind = show(KUAFU);
    const front = show(ACTIVITY);
    Object.assign(front, { radioName: ['零'] }).showRadio();
    screen.frame();
    const third = buttons(behind)[2] ?? expect.fail('no tabs');
    screen.tapOn(third);
    expect([behind.currSelectRadioIndex, baseLayer.popLayer.children.at(-1) === behind]).toEqual([2, true]);
});

it('ends the page of the old tab', () => {
    const view = show(KUAFU);
    screen.tapOn(buttons(view)[2] ?? view);
    expect([opened, view.group_page.children.length]).toEqual([['零', 'closed', '二'], 1]);
    uim.hide(KUAFU);
    expect(opened).toEqual(['零', 'closed', '二', 'closed']);
});

it('makes tabs as high as their titles', () => {
    const tab = new radioButtom();
    const data = {
        index: 0,
        group: show(KUAFU).occupation,
        value: 9,
        isSelect: false,
        image: [],
        name: '',
        open: true,
    };
    tab.data = { ...data, showDesc: '四个汉字' };
    expect([tab.height, tab.radio.background.height]).toEqual([139, 129]);
    tab.data = { ...data, showDesc: '' };
    expect([tab.height, tab.touchChildren]).toEqual([102, false]);
    tab.dispose();
});

it('has the chosen tab in view where the tabs are higher than the window', () => {
    const view = show(KUAFU, 4);
    view.radioName = view.radioName.map(title => title.repeat(8));
    view.showRadio();
    screen.frame();
    const tab = buttons(view).find(({ radio }) => radio.value === 4) ?? expect.fail('It is out of view');
    expect(tab.toStage(0, tab.height).y).toBeLessThanOrEqual(view.toStage(0, view.height).y);
});

it('stands beside the notch of a mini-game host', () => {
    js_gameVars.adaptationBang = 60;
    stage.resize(1500, 720);
    const view = show(KUAFU);
    expect(view.x).toBe(60 + (1500 - 60 - view.width) / 2);
    js_gameVars.adaptationBang = 0;
    stage.resize(1280, 720);
    expect([view.x, view.y]).toEqual([150, 40]);
});

it('is moved by its top edge, and comes back onto the stage when that shrinks or the window is opened again', () => {
    const view = show(KUAFU);
    view.topBg.height = 40; // pictures are not loaded here
    screen.frame();
    const { x, y } = view.topBg.toStage(200, 10);
    screen.press(x, y);
    for (const step of [20, 900]) screen.move(x + step, y + 30);
    screen.release(x + 900, y + 30);
    expect([view.x, view.y]).toEqual([150 + 900, 70]);
    uim.hide(KUAFU);
    const again = show(KUAFU);
    const places = [again.x];
    stage.resize(1000, 720);
    places.push(again.x);
    stage.resize(1280, 720);
    expect([places, again.y]).toEqual([[1280 - again.width, 1000 - again.width], 70]);
    uim.uiPoint = {};
});

it.each([
    { device: 'a touch screen', mobile: true, uiType: KUAFU, closes: true },
    { device: 'a touch screen, but not the bag', mobile: true, uiType: BAG, closes: false },
    { device: 'a desktop', mobile: false, uiType: KUAFU, closes: false },
])('closes by a tap on the map on $device: $closes', ({ mobile, uiType, closes }) => {
    Capability.mobileUI = mobile;
    const taps: number[] = [];
    const map = Object.assign(new UIBase(), { width: 1280, height: 720 });
    baseLayer.sceneLayer.addChild(map).onTap(() => taps.push(1));
    show(uiType);
    screen.tap(20, 20);
    expect([uim.getUI(uiType) === undefined, taps.length]).toEqual([closes, closes ? 0 : 1]);
    Capability.mobileUI = false;
    map.dispose();
});
