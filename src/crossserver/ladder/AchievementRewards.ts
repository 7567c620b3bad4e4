/*
 * Lists the rewards of an achievement's levels and lets the player take those he has reached. The
 * window works out a state for each level and hands it to the row together with a function for
 * claiming. A tap goes through that function to the subclass, and the list changes when a notice
 * of the achievement comes in.
 */
import { BoxUtil } from '#core/BoxUtil';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { PopUpBase } from '#ui/PopUpBase';
import type { Achievement } from './achievement';

const GOLD = 0xdfc602;
/** Order of the levels: first what can be taken, then what is to come, then what was taken. */
const STATE = { ready: 0, ahead: 1, taken: 2 } as const;

/**
 * What a row needs to draw itself and to claim, so that it doesn't have to know its window.
 */
interface LevelReward {
    level: number;
    trueReward: string;
    state: number;
    claim: (level: number) => void;
}

/** What a level of an achievement brings. */
class AchievementLevel extends skinned(ItemRendererBase<LevelReward>, 'XiuLuoAchievementRewardSkin.list_item') {
    protected override toInitUIInfo(): void {
        // The state is checked again on the tap, so a level that isn't ready is never claimed.
        this.btn_get.onTap(() => this.data?.state === STATE.ready && this.data.claim(this.data.level));
    }

    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        const { level, trueReward, state } = data;
        this.label_level.text = `${level}${Lang.get('级')}`;
        const wanted = Html.str(`等级${level}级`, Logic.getCol(TextStyle.good));
        this.label_message.runs = Html.toEle(`达到${Html.str('成就', GOLD)}${wanted}即可领取`);
        this.list.items = BoxUtil.getItemOrBox(trueReward);
        // The three states exclude each other: a button to take it, or one of two pictures.
        this.btn_get.visible = state === STATE.ready;
        this.updateHint(this.btn_get, state === STATE.ready);
        this.img_wwc.visible = state === STATE.ahead;
        this.img_ylq.visible = state === STATE.taken;
    }
}

/** The rewards for all levels of an achievement. */
export abstract class AchievementRewards extends skinned(PopUpBase, 'XiuLuoAchievementRewardSkin') {
    protected abstract get levels(): Readonly<Record<number, { level: number; trueReward: string }>>;
    protected abstract get achievement(): Achievement;
    protected abstract claim(level: number): void;

    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = AchievementLevel;
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.xiuLuoAchievement, gd.honourbattle);
        this.showLevels();
    }

    override update(id: number): void {
        // Both notices redraw the list, whichever of the two achievements the subclass shows.
        if (id === Notif.ladderAchievementChanged || id === Notif.achievement5v5Changed) this.redraw(this.showLevels);
    }

    private showLevels(): void {
        const { level: reached, receiveDic } = this.achievement;
        // With level 3 reached and only 1 taken, 2 and 3 are ready, 4 is ahead and 1 is taken, so
        // the list runs 2, 3, 4, 1.
        const stateOf = (level: number): number =>
            level > reached ? STATE.ahead : receiveDic[level] ? STATE.taken : STATE.ready;
        // The arrow function keeps `this`, as the row calls it from its own data.
        const claim = (level: number): void => this.claim(level);
        this.list_item.items = Object.values(this.levels)
            .filter(({ level }) => level > 0)
            .map(({ level, trueReward }): LevelReward => ({ level, trueReward, state: stateOf(level), claim }))
            .sort((a, b) => a.state - b.state || a.level - b.level);
    }
}
