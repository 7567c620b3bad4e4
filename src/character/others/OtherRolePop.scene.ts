/*
 * Gallery states of the window with another player's character. Each one feeds a made-up answer
 * 6007 through `receive` and then opens the window on the wanted tab. The states differ only in
 * the tab and in the pieces worn.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { blankAnswer } from '#net/messages/catalogue';
import { blank } from '#net/messages/codecs';
import { type ViewedEquip, viewedEquip } from '#net/messages/groups/ChatModel';
import { Long } from '#net/messages/Long';

/** The best pieces for a woman who fights with spells: position -> item. */
const SET = { 1: 101230, 5: 102232, 401: 103230, 2: 104030, 3: 105020, 6: 106030, 7: 107030, 8: 108030 };
const FROM_MENU = 1;

/**
 * `worn` maps position to item; the empty object of 'nothing worn' replaces the default set and
 * gives an empty equipment list.
 */
const on =
    (tab: number, worn: Readonly<Record<number, number>> = SET): SceneState =>
    place => {
        // Read before the deletion below, so that disposing of the scene can put the same row
        // back; the table is shared with whatever runs next.
        const { [UIType.OtherRolePop]: tabs } = cm.open_level;
        place.onDispose(() => tabs && Object.assign(cm.open_level, { [UIType.OtherRolePop]: tabs }));
        delete cm.open_level[UIType.OtherRolePop]; // as in a world that has content for all pages
        gd.chat.from = FROM_MENU;
        // The blank answer comes first, so the fields below override it and all others stay blank.
        receive(6007, {
            ...blankAnswer(6007),
            career: 2,
            sex: 2,
            level: 37,
            unionName: '桃园义盟',
            equipItemBeanList: Object.entries(worn).map(([position, itemId]) => ({
                ...(blank(viewedEquip) as ViewedEquip),
                subtype: Number(position),
                uniqueId: Long.from(itemId),
                itemId,
            })),
        });
        uim.show(UIType.OtherRolePop, new UIData(undefined, tab));
    };

export default windowScene('OtherRolePop', {
    equipment: on(0),
    'nothing worn': on(0, {}),
    state: on(1),
    'special equipment': on(2),
});
