/*
 * Checks the main bar of the mouse's screen in the gallery scene `DesktopHud`. As with the touch
 * bar, a test changes the game data, sends the news, lets frames pass and reads the result. Here
 * much depends on time: a globe that glides, hints that wait for a burst to end, and clicks that
 * count as double only when close together.
 */
import { beforeEach, expect, it } from 'vitest';
import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { emIns, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import type { Group } from '#kit/Group';
import { loadScene } from '#kit/gallery/scenes';
import { showScene } from '#kit/gallery/showScene';
import { openScreen } from '../../../tests/harness/screen';
import type { HomeUiDownCtrl } from './HomeUiDownCtrl';

const screen = await openScreen();
const scene = await loadScene('DesktopHud');
let place: Group | null = null;
let bar: HomeUiDownCtrl;

beforeEach(async () => {
    place?.dispose();
    place = await showScene(scene, 'quiet');
    bar = uim.getUI(UIType.HomeUiDownCtrl) as HomeUiDownCtrl;
    screen.frame();
});

// A full globe is 128 units high, so half gives 64; one point of a million still shows 1.
it.each([
    { left: 1, of: 1_000_000, height: 1 },
    { left: 500, of: 1000, height: 64 },
    { left: 0, of: 1000, height: 0 },
])('lets the liquid glide to $height units: $left of $of', ({ left, of, height }) => {
    const own = emIns.firstPlayer?.fighterObject ?? expect.fail('Nobody plays');
    const before = bar.hpGro.filled;
    Object.assign(own, { delayhp: left, maxHp: of });
    gd.arpgInst.sendNotif(Notif.ownHpChanged);
    screen.frame();
    screen.frame(100);
    // Sorted because the level may rise or fall. After 100 it must lie strictly between the old
    // and the new height, after 250 it must have arrived.
    const [low, high] = [height, before].sort((a, b) => a - b);
    expect(bar.hpGro.filled).toBeGreaterThan(low ?? 0);
    expect(bar.hpGro.filled).toBeLessThan(high ?? 0);
    screen.frame(150);
    expect(bar.hpGro.filled).toBe(height);
});

it('lights the switch for a red dot on the page that is not seen, and for no other one', () => {
    // The marker is recognised as the child that takes no part in the layout. It may not exist
    // yet, which is why the first check accepts undefined as well as false.
    const marker = (): boolean | undefined =>
        bar.btn_switch.children.find(({ includeInLayout }) => !includeInLayout)?.visible;
    gd.tulu.checkCangBaoGeHint = () => true; // always in sight
    bar.updaRedHint();
    expect(marker()).toBeFalsy();
    gd.shenbinggaizao.checkRedDots = () => true; // on the second page
    bar.updaRedHint();
    expect(marker()).toBe(true);
    const { x, y } = bar.btn_switch.toStage(22, 22);
    screen.tap(x, y);
    // The tap turns to the second page. Its dot is now in sight, so the switch no longer needs to
    // point to it.
    expect([bar.sysbtn_gro.visible, bar.sysbtn_gro1.visible, marker()]).toEqual([false, true, false]);
});

it('shows three ways to get stronger, and the others when the list is scrolled; none of them, no button', () => {
    const offered = [10130, 10147, 10148, 10152, 10159];
    // Other offers would add to the list, so just these five rows stay in the table.
    for (const id of Object.keys(cm.woyaobianqiang)) if (!offered.includes(Number(id))) delete cm.woyaobianqiang[id];
    const { angler, tulu, mojin } = gd;
    // An object, so that the functions below see the change when `now` is set to false later.
    const isOpen = { now: true };
    Object.assign(angler, { guanzhiHint: true, strengthHint: true });
    angler.checkCompoundAngler = () => isOpen.now;
    tulu.checkCangBaoGeHint = mojin.checkMojinHint = () => isOpen.now;
    // The list waits until the news has been quiet for a while: one frame after the burst there is
    // no button, 120 later there is.
    for (let burst = 0; burst < 3; burst++) gd.angler.sendNotif(Notif.redDotsChanged);
    screen.frame();
    expect(bar.grp_up.visible).toBe(false); // not before the burst is over
    screen.frame(120);
    expect(bar.grp_up.visible).toBe(true);
    bar.stronger.toggle();
    screen.frame();
    expect([bar.scroller1.height, bar.grp_upgradeBtn.height]).toEqual([126, 134]);
    // Scrolled away from the top before the offers vanish, so that hiding is tested from that
    // state too.
    bar.scroller1.scrollY = 100;
    Object.assign(angler, { guanzhiHint: false, strengthHint: false });
    isOpen.now = false;
    gd.angler.sendNotif(Notif.redDotsChanged);
    screen.frame();
    screen.frame(120);
    expect([bar.grp_up.visible, bar.grp_upgradeBtn.visible]).toEqual([false, false]);
});

it('calls to the bosses of the day only while they are there', () => {
    // Hours may be fractions: 18.1 is 18:06 and 19.6 is 19:36. The flags are read right after the
    // news, without a frame between.
    const at = (hour: number): boolean[] => {
        gd.serv.curZeroTime = DateUtil.serverNow() - hour * 3_600_000;
        gd.serv.sendNotif(Notif.serverDayChanged);
        return [gd.activity.checkJiaRiBossH, gd.activity.checkHongBaoBossH];
    };
    expect([at(9), at(18.1), at(19.6)]).toEqual([
        [false, false],
        [true, false],
        [false, true],
    ]);
});

it('uses an item at hand by a double click or the right button, not by a single click', () => {
    const used: number[] = [];
    gd.bag.useItem = ({ itemId }) => void used.push(itemId);
    const slot = bar.list_handItems.getCell(0) ?? expect.fail('There is no slot');
    const { x, y } = slot.toStage(20, 20);
    // With type 0 two taps must come close together. The first two are 950 apart and do nothing;
    // the third follows the second after 300 and uses the item. With type 2 a single tap is
    // enough.
    gd.arpgInst.clickType = 0;
    screen.tap(x, y);
    screen.frame(950);
    screen.tap(x, y);
    expect(used).toEqual([]);
    screen.frame(300);
    screen.tap(x, y);
    expect(used).toEqual([2001]);
    gd.arpgInst.clickType = 2;
    screen.tap(x, y);
    expect(used).toEqual([2001, 2001]);
});
