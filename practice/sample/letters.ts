import { ITEM } from '../../content/tables/items/ids';
import type { Letter } from '../game/people/Mails';

/** What waits for a newcomer; the last one lies on top. */
export const letters: readonly Letter[] = [
    {
        title: '涿郡太守 · 榜文',
        sender: '刘焉',
        content: [
            '黄巾作乱，天下汹汹。诸位义士既来投军，当同心戮力，保境安民。',
            '军中事务繁杂，可先看看<a href="event:open|301|0|0"><u>任务</u></a>；结伴而行者，不妨寻一个<a href="event:open|506|0|0"><u>行会</u></a>。',
        ].join('<br>'),
        items: '',
    },
    {
        title: '义军军需',
        sender: '邹靖',
        content: `初来乍到，这些军粮与伤药且先收下。若有负伤，服用<a href="event:item|2|${ITEM.smallPotion}"><u>小还丹</u></a>即可。`,
        items: `${ITEM.boundGold}#200&${ITEM.smallPotion}#5&${ITEM.rations}#3`,
    },
];
