/*
 * Checks in the Masters scene that the tools stay shut without the debug flag, and that a composed
 * message is sent the chosen number of times.
 */
import { expect, it } from 'vitest';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { watchScene } from '../../../../tests/harness/scene';
import type { GmNetPop } from './GmNetPop';

const scene = await watchScene('Masters');

it('opens no tools on the pages of players', async () => {
    await scene.show('page of players');
    const tools = [UIType.GmPop, UIType.GmNetPop, UIType.GmNpcPop];
    for (const tool of tools) uim.show(tool);
    scene.frame();
    expect(tools.map(tool => uim.getUI(tool))).toEqual([undefined, undefined, undefined]);
});

it('sends a composed message as often as it is told to', async () => {
    await scene.show('composer');
    const window = uim.getUI(UIType.GmNetPop) as GmNetPop;
    window.xieyiinput.text = 16002;
    window.countinput.text = 2;
    window.paraminput.text = 'int#71';
    // Messages are compared by value: 71 stands as itself, though as a varint it takes the bytes
    // 142 and 1.
    expect(scene.tap(window.btn_submit)[0]).toEqual([
        [16002, 71],
        [16002, 71],
    ]);
    // A count of 0 is taken at its word and does not fall back to one message.
    window.countinput.text = 0;
    expect(scene.tap(window.btn_submit)[0]).toEqual([]);
});
