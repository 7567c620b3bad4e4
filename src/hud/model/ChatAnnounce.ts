import { cm } from '#core/cm';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import { ITEM } from '#core/tables/item';
import { escapeText } from '#core/text/richText';
import { onLink } from '#ui/links/onLink';

/** Placeholders that stand for more than the text the server sends; the others are filled in as it comes. */
const MEANINGS: Readonly<Record<string, (value: string, more: string[]) => string>> = {
    /** The role that is meant: names stand beside it. */
    u: () => '',
    m: map => escapeText(cm.map[Number(map)]?.name ?? map),
    i: itemId => {
        const item = cm.item[Number(itemId)];
        return item ? Html.str(item[ITEM.name], Logic.getCol(item[ITEM.nameStyle])) : escapeText(itemId);
    },
    /** A cell of a map; a tap leads there. */
    p(map, more) {
        const [x = 0, y = 0] = more.splice(0, 2).map(Number);
        const name = escapeText(cm.map[Number(map)]?.name ?? map);
        return `<a href="event:walk|${Number(map)}|${x}|${y}"><u>${name}(${x},${y})</u></a>`;
    },
};

/** The texts of the server's announcements. */
export class ChatAnnounce {
    static readonly onLink = onLink;

    /** Takes the announcement's id off `list`, and a value for each placeholder of its text. */
    static getContent(list: string[]): string | undefined {
        const id = list.shift() ?? '';
        const row = cm.announce[Number(id)];
        if (!row) {
            ncm.err(Lang.get('公告id {0} 不存在', id));
            return undefined;
        }
        return row.announce.replace(/\{([a-z])\}/g, (_, letter: string) => ChatAnnounce.getValue(letter, list));
    }

    /** Players choose their names, so no value may bring markup along. */
    static getValue(placeholder: string, values: string[]): string {
        const value = values.shift() ?? '';
        const meaning = MEANINGS[placeholder];
        return meaning ? meaning(value, values) : escapeText(value);
    }
}
