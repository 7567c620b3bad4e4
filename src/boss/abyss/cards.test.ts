import { expect, it } from 'vitest';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { loadScene } from '#kit/gallery/scenes';
import { showScene } from '#kit/gallery/showScene';
import { decodeRequest, isRequest } from '#net/messages/catalogue';
import { wire } from '#net/messages/wire';
import { openScreen } from '../../../tests/harness/screen';
import type { ShenYuanTurnCard } from './ShenYuanTurnCard';
import type { Card } from './ShenYuanTurnCardRender';

const TURNED = 71079;
const screen = await openScreen();
const scene = await loadScene('ShenYuanPop');
const sent: number[] = [];
wire.send = (id, bytes) => void (isRequest(id) && decodeRequest(id, bytes) && sent.push(id));

const play = (seconds: number): void => {
    for (let tenth = 0; tenth < 10 * seconds; tenth++) screen.frame(100);
};
async function deal(): Promise<ShenYuanTurnCard> {
    uim.hide(UIType.ShenYuanTurnCard);
    await showScene(scene, 'cards');
    screen.frame();
    sent.length = 0;
    return uim.getUI(UIType.ShenYuanTurnCard) as ShenYuanTurnCard;
}
const faces = ({ list_card }: ShenYuanTurnCard): (number | undefined)[] =>
    (list_card.items.source as Card[]).map(card => (card.isOpen ? card.config?.id : undefined));

it('turns the one card that is tapped, then all, and at last shows what everybody has won', async () => {
    const table = await deal();
    const [, second, third] = table.list_card.cells;
    for (const cell of [second, third]) {
        const { x, y } = cell?.toStage(70, 90) ?? expect.fail('There are no cards');
        screen.tap(x, y);
    }
    play(0.6);
    expect([sent.filter(id => id === TURNED), faces(table).filter(Boolean).length, faces(table)[1]]).toEqual([
        [TURNED],
        1,
        1,
    ]);
    play(2);
    expect([faces(table).filter(Boolean).length, table.btn_close.visible]).toEqual([8, false]);
    play(6);
    expect((table.list_card.items.source as Card[]).map(({ playerName, isMy }) => [playerName, isMy])).toEqual([
        ['赵子龙', true],
        ['关云长', false],
        ['马云禄', false],
        ['徐庶', false],
    ]);
});

it('turns the first card by itself for those who wait, without a word to the server', async () => {
    const table = await deal();
    play(10.2);
    expect([sent.filter(id => id === TURNED), faces(table)[0]]).toEqual([[], 1]);
});
