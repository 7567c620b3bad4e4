import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { UIData } from '#core/UIData';
import { skinned } from '#kit/skins/skinned';
import { hasView } from '#ui/hasView';
import { UIBase } from '#ui/UIBase';
import { type RankedLine, RankLine } from './RankLine';

/** Follows the ranking of an event. */
export abstract class RankTracker extends skinned(UIBase, 'RankTrackerSkin') {
    /** The text with the rules; 0: there is none. */
    protected readonly rules: number = 0;
    /** The window with the rewards, and what it is opened with. */
    protected readonly rewards: readonly [window: number, data?: UIData] | null = null;
    /** Players can buy strength here. */
    protected readonly isInspiring: boolean = false;
    private readonly own = new RankLine();

    override myCreated(): void {
        super.myCreated();
        this.list.itemRenderer = RankLine;
        this.grp_own.addChild(this.own);
        const { rules, rewards } = this;
        this.btn_help.visible = rules > 0;
        this.btn_reward.visible = rewards !== null && hasView(rewards[0]);
        this.btn_gw.visible = this.isInspiring && cm.guwu[gd.map.curMapId] !== undefined;
        this.addHelp(this.btn_help, rules);
        this.addAutoEventListener(() => rewards && uim.showOrHide(...rewards), this.btn_reward);
        this.addAutoEventListener(() => uim.showOrHide(UIType.GuwuAlert), this.btn_gw);
    }

    override closed(): void {
        super.closed();
        if (this.rewards && uim.getUI(this.rewards[0])) uim.hide(this.rewards[0]);
    }

    protected showPlaces(places: readonly RankedLine[], own: RankedLine): void {
        this.list.items = places;
        this.own.data = own;
    }
}

/** Entries that the server has left out are none; those without a place come last. */
export function inOrder<T extends { rank: number }>(entries: readonly (T | null)[] | undefined): T[] {
    const order = ({ rank }: T): number => rank || Number.POSITIVE_INFINITY;
    return (entries ?? []).flatMap(entry => entry ?? []).sort((a, b) => order(a) - order(b) || 0);
}
