/*
 * Drives the field boss window through a test scene and checks the requests it sends, the texts it
 * shows and what it leaves in BossData. The tests share one scene and the global gd, so each
 * begins by showing a named state and puts back what it has changed in gd. Taps return a pair: the
 * requests sent, then the messages shown to the player. Time moves on by scene.frame, so waits are
 * counted in frames of 1000 ms.
 */
import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { receive } from '#main/gallery';
import { watchScene } from '../../../tests/harness/scene';
import { BossData } from '../model/BossData';
import type { BossARPGListPop } from './BossARPGListPop';

const scene = await watchScene('BossARPGListPop');
const window = () => uim.getUI(UIType.BossARPGListPop) as BossARPGListPop;
const [CAMP, RUINS] = [160001, 160002];
const maps = (): number[] =>
    window().list_boss.items.source.map(entry => (entry as { mapcfg: { id: number } }).mapcfg.id);

it('lists living bosses first and closed maps last, and enters a map once a second', async () => {
    await scene.show('strong');
    expect(maps()).toEqual([RUINS, CAMP]);
    expect(scene.tap(window().btn_tz)[0]).toEqual([[73003, RUINS]]);
    // No frame has passed since the first tap, so this one sends nothing; after 1000 ms the same
    // tap sends its request again.
    expect(scene.tap(window().btn_tz)[0]).toEqual([]);
    scene.frame(1000);
    expect(scene.tap(window().btn_tz)[0]).toEqual([[73003, RUINS]]);
    await scene.show('one is closed');
    expect(maps()).toEqual([CAMP, RUINS]);
    expect(scene.tap(window().btn_hh)[0]).toEqual([[73014, CAMP, 0]]);
    expect(scene.tap(window().btn_double)[0]).toEqual([[73027, CAMP, 1]]);
});

it('counts on while the player looks at another boss, and asks anew when one has fallen', async () => {
    await scene.show('one is closed');
    const { list_boss, txt_return, txt_time } = window();
    const [camp, ruins] = list_boss.cells;
    const [return_, restoration] = [txt_return.text, txt_time.text];
    expect(return_).toMatch('后复活');
    for (let second = 0; second < 20; second++) scene.frame(1000);
    // Going to the other boss and back ends on the one whose texts were read above, so both
    // readings are of the same boss.
    for (const cell of [ruins, camp]) if (cell) scene.tap(cell);
    receive(73015, []);
    scene.frame();
    // Reads up to three numbers as hours, minutes and seconds: 01:02:03 gives (1 * 60 + 2) * 60 +
    // 3 = 3723. An empty part counts as 0.
    const seconds = (text: string): number => text.split(/\D+/, 3).reduce((sum, part) => 60 * sum + Number(part), 0);
    expect(seconds(return_) - seconds(txt_return.text)).toBe(20);
    expect(seconds(restoration) - seconds(txt_time.text)).toBe(20);
    scene.sent.length = 0;
    receive(73019, RUINS);
    expect(scene.sent).toEqual([[73009, 1]]);
    for (let second = 0; second < 420; second++) scene.frame(1000); // one more challenge is restored by then
    expect(scene.sent).toEqual([
        [73009, 1],
        [73009, 1],
    ]);
});

it('keeps double rewards as they are where nothing can be set', async () => {
    await scene.show('strong');
    gd.map.config = { cls: 5 } as typeof gd.map.config;
    expect(scene.tap(window().btn_double)).toEqual([[], ['该场景无法进行设置']]);
    expect(window().btn_double.selected).toBe(false);
    // The tests share gd, so the next one would otherwise run with this map still set.
    gd.map.config = null;
});

it('reminds of a boss that is back, but not while its list is open', async () => {
    await scene.show('one is back');
    expect([BossData.mapPlayId, BossData.mapPlayType]).toEqual([CAMP, 1]);
    uim.show(UIType.BossARPGListPop);
    // Opening the list takes the tips away and notes type 1 as open; hiding it sets the note back
    // to null.
    expect([uim.getUI(UIType.BossReviveTips), BossData.popMPTypeArr]).toEqual([undefined, [1]]);
    uim.hide(UIType.BossARPGListPop);
    expect(BossData.popMPTypeArr).toBeNull();
});
