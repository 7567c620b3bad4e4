/*
 * Drives the formation page by taps and frames, and checks which messages go out and what the page
 * then shows. The tests share one scene, so each begins by showing a named state, and then alters
 * the bag or feeds in a server message where it needs to. Dialogs that a step opens are hidden
 * again before the next one, since they would otherwise still count as visible.
 */
import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { receive } from '#main/gallery';
import { Long } from '#net/messages/Long';
import type { PopCommon } from '#ui/PopCommon';
import { watchScene } from '../../../tests/harness/scene';
import { becomeSmith } from '../../../tests/harness/smith';
import type { ZhenFaPanel } from './ZhenFaPanel';
import { ZhenFaTaoZhuangTip } from './ZhenFaTaoZhuangTip';

const scene = await watchScene('ZhenFaPop');
/**
 * Looked up on each call, so a test does not hold on to a page from an earlier state.
 */
const page = () => (uim.getUI(UIType.ZhenFaPop) as PopCommon).page as ZhenFaPanel;
const [JADE, GOLD] = [1301, 499];

it('upgrades when it can be paid, and shows the way to what lacks', async () => {
    await scene.show('usual'); // level 5: 6 jades and 300 gold
    expect(scene.tap(page().btn_up)[0]).toEqual([[245002, 1]]);
    // One jade fewer than the 6 needed, with just enough gold: the tap sends nothing and opens the
    // dialog instead.
    becomeSmith({ [JADE]: 5, [GOLD]: 300 });
    expect([scene.tap(page().btn_up)[0], uim.getUI(UIType.ZWayGetDialog)?.visible]).toEqual([[], true]);
    uim.hide(UIType.ZWayGetDialog);
    await scene.show('at the end');
    expect([page().grp_up.visible, page().grp_bar.visible, page().txt_max.visible]).toEqual([false, false, true]);
});

it('upgrades by itself until it is tapped again or something lacks, and can begin anew', async () => {
    await scene.show('usual');
    const { btn_auto } = page();
    // Empties the log first, so the result counts the requests of these frames alone. While the
    // upgrade runs, each frame of 200 brings one: 3 frames, 3 requests.
    const requestsIn = (frames: number): number => {
        scene.sent.length = 0;
        for (let i = 0; i < frames; i++) scene.frame(200);
        return scene.sent.length;
    };
    scene.tap(btn_auto);
    expect([requestsIn(3), btn_auto.label]).toEqual([3, '停止升级']);
    scene.tap(btn_auto);
    expect([requestsIn(3), btn_auto.label]).toEqual([0, '自动升级']);
    scene.tap(btn_auto);
    // The bag runs short after the start, so the loop has to stop by itself and put the label
    // back.
    becomeSmith({ [JADE]: 5, [GOLD]: 300 });
    expect([requestsIn(3), btn_auto.label, uim.getUI(UIType.ZWayGetDialog)?.visible]).toEqual([0, '自动升级', true]);
    uim.hide(UIType.ZWayGetDialog);
    becomeSmith({ [JADE]: 6, [GOLD]: 300 });
    scene.tap(btn_auto);
    expect(requestsIn(1)).toBe(1);
});

it('takes a worn piece off by two taps', async () => {
    await scene.show('usual');
    // Place 0 holds a worn piece and place 2 is empty.
    const [piece, empty] = [0, 2].map(at => page().list_equip.getCell(at));
    if (!piece || !empty) throw new Error('There are no slots');
    // The first tap sends nothing; the second sends the request to take the piece off.
    expect([scene.tap(piece)[0], scene.tap(piece)[0]]).toEqual([[], [[13003, 1, Long.Zero, 601]]]);
    expect([scene.tap(empty)[0], scene.tap(empty)[0]]).toEqual([[], []]);
});

/** The next suit asks for level 5 of both. */
it('tells what suits bring, until the page is tapped', async () => {
    await scene.show('usual');
    const tip = (): ZhenFaTaoZhuangTip | undefined =>
        page().children.find((child): child is ZhenFaTaoZhuangTip => child instanceof ZhenFaTaoZhuangTip);
    scene.tap(page().btn_suit);
    expect(tip()?.txt_now.text).toMatch(/^初阶阵法 {2}已激活\n足迹 {2}魂环\n/);
    expect(tip()?.txt_next.text).toMatch(/^中阶阵法 {2}未激活\n/);
    scene.frame(60);
    scene.tap(page().cur_attr);
    expect(tip()).toBeUndefined();
    // An empty list brings the suit level down to 0, so there is no present suit to tell of and
    // the first suit moves into the text for the next.
    receive(245003, { circleSuitConfigId: 0, magicCircleBeanList: [] });
    scene.tap(page().btn_suit);
    expect([gd.zhenfa.suitLevel, tip()?.txt_now.visible, tip()?.txt_next.text.slice(0, 4)]).toEqual([
        0,
        false,
        '初阶阵法',
    ]);
});
