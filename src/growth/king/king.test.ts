/*
 * Taps a piece at the back of the ring and checks that it comes to the front and is the one that
 * gets raised. Time passes only through the frames that the test asks for, so the state during the
 * turn can be tested as well.
 */
import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { loadScene } from '#kit/gallery/scenes';
import { showScene } from '#kit/gallery/showScene';
import { decodeRequest, isRequest } from '#net/messages/catalogue';
import { wire } from '#net/messages/wire';
import { openScreen } from '../../../tests/harness/screen';
import type { KingEquipCell } from './KingEquipCell';
import type { KingEquipPanel } from './KingEquipPanel';

const UPGRADE = 13061;
const screen = await openScreen();
const scene = await loadScene('KingEquipPanel');
const sent: unknown[] = [];
// Keeps only the upgrade requests, so that others sent on opening don't disturb the comparison.
wire.send = (id, bytes) => void (isRequest(id) && id === UPGRADE && sent.push(decodeRequest(id, bytes)));

it('turns the ring the short way until the tapped piece stands in front, and raises that one', async () => {
    await showScene(scene, 'usual');
    screen.frame();
    const panel = (uim.getUI(UIType.KuafuPop) as unknown as { page: KingEquipPanel }).page;
    const tap = (control: { toStage(x: number, y: number): { x: number; y: number } }): void => {
        // Turns a point inside the control into stage coordinates, wherever the ring has carried
        // it.
        const { x, y } = control.toStage(30, 20);
        screen.tap(x, y);
    };
    const cell = panel.part(Object as never, 'cell_7') as unknown as KingEquipCell;
    tap(cell);
    tap(panel.btn_up); // nothing happens while it turns
    // Place 7 is three steps from the front, each 350 of movement and 200 of rest: 1650 in all.
    // Eighteen frames of 100 make 1800, while the long way of seven steps would need 3850.
    for (let tenth = 0; tenth < 18; tenth++) screen.frame(100);
    expect([cell.pos, gd.kingEquipData.canClick]).toEqual([0, true]);
    tap(panel.btn_up);
    // Cell 7 is position 808 at level 0, so level 1 is requested. A single entry proves that the
    // tap during the turn sent nothing.
    expect(sent).toEqual([[808, 1]]);
});
