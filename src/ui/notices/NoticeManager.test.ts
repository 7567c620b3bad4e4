import { expect, it } from 'vitest';
import { baseLayer } from '#core/MainLayer';
import { UILayer, UIType } from '#core/registries/UIType';
import type { Control } from '#kit/Control';
import { Group } from '#kit/Group';
import { Image } from '#kit/Image';
import { Label } from '#kit/Label';
import { stage } from '#platform/stage';
import { edges, shown } from '../../../tests/harness/shown';
import { openViews } from '../../../tests/harness/views';
import { UIBase } from '../UIBase';
import { NoticeManager } from './NoticeManager';

const screen = await openViews({});
const ncm = new NoticeManager();
ncm.init();

/** Upper and lower edges of the strips behind all texts, from the top down. */
function strips(controls: readonly Control[]): number[][] {
    const found = controls.flatMap(control => {
        if (control instanceof Group) return strips(control.children);
        const { y } = control.toStage();
        return control instanceof Image && control.source === 'hud_strip' ? [[y, y + control.height]] : [];
    });
    return found.sort(([a = 0], [b = 0]) => a - b);
}

it.each([
    {
        texts: 'the kill that finishes a task, and the task',
        tell() {
            ncm.err('10/10', 0xffe440);
            ncm.showAnnounce3('已完成');
        },
    },
    {
        texts: 'an announcement that rolls, and a special one',
        tell() {
            ncm.showAnnouce('赤兔马');
            ncm.showSpecialAnnouce('张角');
        },
    },
    {
        texts: 'an announcement in all three ways',
        count: 3,
        tell() {
            for (const way of ['showSpecialAnnouce', 'showAnnouce', 'showAnnounce3'] as const) ncm[way]('赤兔马');
        },
    },
])('shows one text below the other: $texts', ({ tell, count = 2 }) => {
    tell();
    screen.frame();
    const ends = strips([UILayer.gains, UILayer.errors].map(layer => baseLayer.getLayerByUIType(layer))).flat();
    expect([ends.length, ...ends]).toEqual([2 * count, ...[...ends].sort((a, b) => a - b)]);
    ncm.clear();
});

it('keeps whatever the server says on the screen', () => {
    const text = '尊敬的主公，'.repeat(25);
    ncm.err(text);
    ncm.show([text]);
    ncm.showAnnounce3(text);
    ncm.showSpecialAnnouce(text);
    screen.frame();
    const texts = [UILayer.gains, UILayer.errors]
        .flatMap(layer => [...shown(baseLayer.getLayerByUIType(layer))])
        .filter(control => control instanceof Label && control.width > 0);
    const isOnScreen = (text: Control): boolean => edges(text)[0] > 0 && edges(text)[2] < stage.width;
    expect(texts.map(isOnScreen)).toEqual([true, true, true, true]);
    ncm.clear();
});

it('takes the count of a task off when a window or a menu opens, but no refusal', () => {
    const shown = (): number => strips([baseLayer.getLayerByUIType(UILayer.errors)]).length;
    ncm.err('金币不足', 0xffffff);
    ncm.count('击败野猪 8/10');
    ncm.count('击败苍狼 8/10');
    ncm.count('击败苍狼 9/10');
    expect(shown()).toBe(3);
    const window = baseLayer.popLayer.addChild(Object.assign(new UIBase(), { uiType: UIType.BagPop }));
    ncm.makeRoom();
    screen.frame();
    expect(shown()).toBe(2);
    window.dispose();
    ncm.count('击败苍狼 10/10');
    ncm.setNoticeVisible(false); // the rest of the activity buttons lies there
    ncm.count('击败山贼 1/15');
    expect(shown()).toBe(2);
    ncm.setNoticeVisible(true);
    ncm.clear();
});

it('rolls announcements below a window that lies in their place', () => {
    const top = (): number | undefined => strips([baseLayer.getLayerByUIType(UILayer.errors)])[0]?.[0];
    ncm.showAnnouce('张角已被击败');
    const free = top();
    const window = Object.assign(new UIBase(), {
        uiType: UIType.BagPop,
        width: stage.width,
        height: stage.height - 50,
    });
    baseLayer.popLayer.addChild(window);
    ncm.makeRoom();
    expect(top()).toBeGreaterThanOrEqual(window.height);
    window.dispose();
    ncm.makeRoom();
    expect(top()).toBe(free);
    ncm.clear();
});
