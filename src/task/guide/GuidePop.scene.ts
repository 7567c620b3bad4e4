/*
 * Gallery states of the manual window, each setting the player's level and then opening the window
 * at an outer and an inner tab. One state swaps the manual's table for a single mixed entry while
 * it is shown.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { windowScene } from '#main/gallery';

/** Opens a tab of the window, and a tab of that page. */
const open =
    (tab: number, inner = 0, level = 10): SceneState =>
    () => {
        gd.player.level = level;
        uim.show(UIType.GuidePop, new UIData(undefined, tab, inner));
    };

/**
 * Counts the manual as tab 0; where GuidePop leaves that out, this tab moves to 0.
 */
const STRONGER = 1;

export default windowScene('GuidePop', {
    'words and items': open(0),
    words: open(0, 1),
    items: open(0, 2),
    models: open(0, 3),
    'words, items and models': place => {
        const { zn } = cm;
        const text = '披上战袍 itemId:101130 ，<br>威风八面。';
        // Swapped before opening, because the panel lists the entries once, when it is built.
        cm.zn = { 1: row('zn', { id: 1, type: 4, typeName: '战袍', text, show: '7002', range: 4 }) };
        open(0)(place);
        place.onDispose(() => {
            cm.zn = zn;
        });
    },
    stronger: open(STRONGER),
    'stronger, for a newcomer': open(STRONGER, 1, 1),
});
