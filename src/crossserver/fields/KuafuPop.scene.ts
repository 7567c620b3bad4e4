/*
 * Opens the cross-server window in the gallery with made-up server messages, one scene for each
 * page. A scene sends the messages, shows the window on a tab, picks a part of it and sends them
 * again, so the chosen page also gets them while it is open.
 */
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { receive, windowScene } from '#main/gallery';
import type { TabCommon } from '#ui/TabCommon';
import type { KuafuPop } from './KuafuPop';

const SERVERS = ['桃园', '虎牢', '赤壁'].map((serverName, at) => ({ sid: at + 1, mapId: 0, serverName }));
const FELL = 1_000_000;

function tell(): void {
    gd.player.level = 10;
    receive(84002, SERVERS);
    receive(216005, 0);
    // On both maps 1221 and 1223 stand, as their second number is above 0. For 1222 and 1224 it is
    // 0, so `stateOf` takes FELL as their time of death.
    for (const mapId of [160001, 160002])
        receive(67132, {
            mapId,
            monsterList: ['1221#1', '1222#0', '1223#1', '1224#0'],
            monsterTimeList: [`1222#${FELL}`, `1224#${FELL}`],
        });
}

/** A page of the window's first or second tab. */
const page = (tab: number, part: number) => (): void => {
    tell();
    uim.show(UIType.KuafuPop, new UIData(undefined, tab));
    const { page } = uim.getUI(UIType.KuafuPop) as KuafuPop;
    (page as TabCommon | null)?.onRadioSelected(part);
    tell();
};

export default windowScene('KuafuPop', {
    rift: page(0, 0),
    'bosses that return': page(0, 1),
    'waves of bosses': page(0, 2),
    demons: page(0, 3),
    canyon: page(0, 4),
    abyss: page(0, 5),
    realm: page(1, 0),
    notice: () => void uim.show(UIType.KuafuNotice),
});
