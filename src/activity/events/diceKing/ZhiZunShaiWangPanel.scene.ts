/*
 * Shows the dice panel in three states by feeding a made-up 268001 message in before the panel is
 * built.
 */
import { gd } from '#core/gd';
import { inWindow, receive, windowScene } from '#main/gallery';
import { Long } from '#net/messages/Long';
import { ZhiZunShaiWangPanel } from './ZhiZunShaiWangPanel';

const king = (name: string, face: number, isOwn = false) => ({
    uid: isOwn ? gd.player.uid : Long.createLongFromNumber(90_000 + face),
    name,
    successNumber: [face, face, face],
});

const open = (own: boolean, ...number: number[]) =>
    inWindow(() => {
        // Set before any king is made, because an own king takes its uid from the player; the
        // others get 90006 and 90002, which never equal 7.
        gd.player.uid = Long.createLongFromNumber(7);
        const others = [king('夏侯云', 6), king('慕容雪', 2)];
        receive(268001, { supremeDiceBeanList: own ? [king('赵子龙', 4, true), ...others] : others, number });
        return new ZhiZunShaiWangPanel();
    });

export default windowScene('ZhiZunShaiWangPanel', {
    'not thrown yet': open(false),
    thrown: open(false, 3, 5, 1),
    king: open(true, 4, 4, 4),
});
