/*
 * Checks which floors milestones picks and what the result window sends when its countdown ends.
 * wire.send is replaced so that the ids of outgoing requests gather in sent, which the tests clear
 * before each stretch they look at.
 */
import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { loadScene } from '#kit/gallery/scenes';
import { showScene } from '#kit/gallery/showScene';
import { decodeRequest, isRequest } from '#net/messages/catalogue';
import { wire } from '#net/messages/wire';
import { openScreen } from '../../../tests/harness/screen';
import { milestones } from './floors';

const screen = await openScreen();
const sent: number[] = [];
wire.send = (id, bytes) => void (isRequest(id) && decodeRequest(id, bytes) && sent.push(id));
await showScene(await loadScene('TongTianLuPop'), 'on the way');

it('lists every fifth floor from the own one on', () => {
    gd.tongtianroad.cfgId = 100_012;
    // 100012 is rounded down to 100010; the list ends at 30, short of its limit of ten, because no
    // higher fifth floor has a row.
    expect(milestones().map(({ num }) => num)).toEqual([10, 15, 20, 25, 30]);
    gd.tongtianroad.cfgId = 0;
    expect(milestones().map(({ num }) => num)).toEqual([5, 10, 15, 20, 25, 30]);
});

// first is what opening the window sends, afterwards what the end of the countdown sends.
it.each([
    { when: 'passed, a floor follows', configId: 100_004, success: 1, first: [], afterwards: [235002] },
    { when: 'passed, it was the top', configId: 100_030, success: 1, first: [], afterwards: [72001] },
    { when: 'failed', configId: 100_004, success: 0, first: [71003], afterwards: [] },
])('goes on by itself after five seconds: $when', ({ configId, success, first, afterwards }) => {
    gd.arpgInst.cfgId = 0;
    sent.length = 0;
    uim.show(UIType.TongTianLuResultPop, new UIData({ configId, success }));
    expect(sent).toEqual(first);
    sent.length = 0;
    // Six frames of a second each go past the five seconds of the countdown.
    for (let second = 0; second < 6; second++) screen.frame(1000);
    expect(sent.filter(id => id !== 1009)).toEqual(afterwards);
    expect(uim.getUI(UIType.TongTianLuResultPop)).toBeFalsy();
});
