/*
 * Tests how a text with item tokens is set in lines, then drives the whole window to see that
 * reading an entry ends its call and that a player of level 1 gets fitting recommendations. Both
 * tests work on the global tables and player, and share one screen and one loaded scene.
 */
import { expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { type Row, row } from '#core/tables/Row';
import { Group } from '#kit/Group';
import { loadScene } from '#kit/gallery/scenes';
import { showScene } from '#kit/gallery/showScene';
import { Label } from '#kit/Label';
import { BagEquipRender } from '#ui/slots/BagEquipRender';
import { AudioManager } from '#ui/sound/AudioManager';
import { openScreen } from '../../../tests/harness/screen';
import type { DailyStronger } from './DailyStronger';
import type { DailyStrongerList } from './DailyStrongerList';
import type { DailyStrongerRender } from './DailyStrongerRender';
import type { GuidePop } from './GuidePop';
import { isNews, listEntries } from './manual';
import { layOut } from './textWithItems';

const screen = await openScreen();
const scene = await loadScene('GuidePop');

// A string in rows stands for one line, with "#7" for the slot of item 7 and '' for an empty line.
// In the last case thirty characters leave no room for a slot within 400, so the slot starts a new
// line and the next word follows it there.
it.each([
    { text: '一itemId:7二<br>三', rows: ['一#7二', '三'] },
    { text: 'itemId:7itemId:8一', rows: ['#7#8一'] },
    { text: '一<br><br>itemId:7', rows: ['一', '', '#7'] },
    { text: '一<br>二itemId:7<br>三', rows: ['一', '二#7', '三'] },
    { text: `${'一'.repeat(30)}itemId:7二`, rows: ['一'.repeat(30), '#7二'] },
])('sets "$text" in lines', ({ text, rows }) => {
    // The slots are made from item ids, so the table gets rows for both ids first.
    cm.item[7] = row('item', { 0: 7 });
    cm.item[8] = row('item', { 0: 8 });
    const group = new Group();
    layOut(group, text, { gap: 0, top: 0, width: 400 });
    const written = (part: unknown): string =>
        part instanceof Label ? part.text : part instanceof BagEquipRender ? `#${part.data?.itemId}` : '';
    expect(group.children.map(line => (line as Group).children.map(written).join(''))).toEqual(rows);
});

it('calls for an entry until it has been read, and recommends what the player can do', async () => {
    AudioManager.Instance.isSoundMute = true;
    const place = await showScene(scene, 'words');
    // The scene opens the second entry, which leaves the first one unread up to here.
    const [first] = listEntries();
    expect(first && isNews(first)).toBe(true);
    const window = uim.getUI(UIType.GuidePop) as GuidePop;
    // The page is the manual at this point; the cast only serves to reach onRadioSelected().
    // Selecting the tab refreshes its page, and that marks the entry.
    (window.page as DailyStronger).onRadioSelected(0);
    expect(first && isNews(first)).toBe(false);

    // Lowered before the tab is opened, so that the recommendations are picked for level 1.
    gd.player.level = 1;
    window.onRadioSelected(1);
    screen.frame();
    (window.page as DailyStronger).onRadioSelected(0);
    screen.frame();
    const list = (window.page as DailyStronger).page as DailyStrongerList;
    expect(list.list_stronger.items.source.map(row => (row as Row<'stronger'>).name)).toEqual(['主线与章节', '练功房']);
    const [cell] = list.list_stronger.cells as DailyStrongerRender[];
    expect(cell?.list_star.children.length).toBe(5);
    place.dispose();
});
