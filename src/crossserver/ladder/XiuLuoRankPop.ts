/*
 * Shows the top of the ladder in a popup, with the player's own rank and phase on separate labels.
 * Opening it sends a request for the ranking; refr draws whatever gd.honourbattle already holds,
 * and update draws again once ladderRankArrived is reported. Each place is handed to a renderer,
 * which looks up the rewards for its rank in the config tables.
 */
import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import { gd } from '#core/gd';
import type { ItemGridData } from '#core/grids/ItemGridData';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { GamepvpModel } from '#net/messages/groups/GamepvpModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { PopUpBase } from '#ui/PopUpBase';
import { danText } from './fighters';

type Place = NonNullable<In<126025>['rankBean'][number]>;

/**
 * LISTED caps the rows. BEST is both the last rank that has its own picture and the least number
 * of rows shown.
 */
const [LISTED, BEST] = [100, 3];
const ALWAYS = 1;

/** A place on the ladder, and what it brings at the end of the season. */
export class XiuLuoRankPopRender extends skinned(ItemRendererBase<Place>, 'XiuLuoRankPopSkin.list_item') {
    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        const { rank, roleName, dan, star } = data;
        // Rank 2 gives the picture icon_paihangbang_02 and an empty number; rank 4 gives no
        // picture and the number 4.
        const isBest = rank >= 1 && rank <= BEST;
        this.img_rank.source = isBest ? `icon_paihangbang_0${rank}` : '';
        this.label_rank.text = isBest ? '' : rank;
        this.label_name.text = roleName;
        this.label_phase.text = danText(dan, star);
        this.list.items = rewardsOf(rank);
    }
}

function rewardsOf(rank: number): ItemGridData[] {
    // A rank without a row falls back to empty strings. The second part is joined on with '&' only
    // when it is filled and its condition holds, so 'a' and 'b' become 'a&b', or stay 'a'.
    const { item = '', items = '', conditions = '' } = cm.pvpladderRankReward[rank] ?? {};
    return BoxUtil.getItemOrBox(items && Logic.checkCondition(conditions) ? `${item}&${items}` : item);
}

/** The best of the ladder, and the player's own place. */
export class XiuLuoRankPop extends skinned(PopUpBase, 'XiuLuoRankPopSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = XiuLuoRankPopRender;
        GamepvpModel.ins().send24(ALWAYS);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.honourbattle);
        this.showPlaces();
    }

    override update(id: number): void {
        if (id === Notif.ladderRankArrived) this.redraw(this.showPlaces);
    }

    private showPlaces(): void {
        const { wzzbRankInfo: info, wzzbCountInfo } = gd.honourbattle;
        const { rank = 0, dan = 0, stars = 0 } = wzzbCountInfo.playerBean ?? {};
        // Once the ranking is here its own figures win; before that the player's record stands in,
        // and without a record all three are 0.
        const own = info ? { rank: info.selfRank, dan: info.selfDan, stars: info.selfStar } : { rank, dan, stars };
        // Rank 0 means no place, so the text for unlisted players takes over.
        this.label_myRank.text = own.rank || Lang.get('未上榜');
        this.label_myPhase.text = danText(own.dan, own.stars);
        // The two own labels are already filled at this point, so they show something even while
        // the ranking is still awaited.
        if (!info) return;
        // filter builds a new array, so the rows pushed below never get into the stored rankBean.
        const places = info.rankBean.filter(place => place !== null).slice(0, LISTED);
        // Fills up to three rows with vacant places: with one real entry, ranks 2 and 3 are added.
        while (places.length < BEST)
            places.push({ rank: places.length + 1, dan: 1, star: 1, roleName: Lang.get('虚位以待') });
        this.list_item.items = places;
    }
}
