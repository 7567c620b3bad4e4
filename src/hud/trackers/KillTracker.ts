/*
 * Common panel of the kill events: it shows the kills, the goal that is next, its reward, and a
 * state that can be clicked to claim. A subclass names the preview and the ranking window, sends
 * the claim, and calls `showKills` with its numbers. `showKills` keeps the goal that is ready in
 * `claimable`, and the click listener from `myCreated` reads it from there, so one listener serves
 * all goals.
 */
import { BoxUtil } from '#core/BoxUtil';
import { Lang } from '#core/Lang';
import { uim } from '#core/late';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import { getCol } from '#core/text/getCol';
import { UIData } from '#core/UIData';
import { skinned } from '#kit/skins/skinned';
import { UIBase } from '#ui/UIBase';

const DONE = TextStyle.plain;

/** A reward for so many kills. */
interface KillGoal {
    id: number;
    param: number;
    reward: string;
}

/** Follows how many the player has felled in an event, and what the next step brings. */
export abstract class KillTracker extends skinned(UIBase, 'KillTrackerSkin') {
    /** The event, a value of `YulanType`. */
    protected abstract readonly preview: number;
    /** The window with the ranking of all. */
    protected abstract readonly ranking: readonly [window: number, data?: UIData];
    /**
     * A subclass can put its own words here; they pass through `Lang.get` when shown, so they must
     * be keys and not translations.
     */
    protected readonly words = { kills: '击杀数：', ready: '领取' };
    private claimable: KillGoal | null = null;

    override myCreated(): void {
        super.myCreated();
        this.txt_rank.runs = [{ text: Lang.get('击杀排行榜'), color: getCol(TextStyle.good), underline: true }];
        this.addAutoEventListener(() => uim.showOrHide(...this.ranking), this.txt_rank);
        // Does nothing while no goal is ready.
        this.addAutoEventListener(() => this.claimable && this.claim(this.claimable.id), this.txt_state);
        const preview = (): unknown => uim.showOrHide(UIType.YulanCommonDialog, new UIData(this.preview));
        this.addAutoEventListener(preview, this.btn_reward);
    }

    protected abstract claim(id: number): void;

    /** `taken`: the rewards that the player has. */
    protected showKills(kills: number, goals: readonly KillGoal[], taken: readonly number[]): void {
        // Takes the first goal not yet taken, in the order given, so the caller must pass them in
        // the order they are to be earned. With goals of 10, 50 and 100, the first taken, 60 kills
        // show 60/50 and can be claimed; 30 kills show 30/50 and cannot.
        const next = goals.find(({ id }) => !taken.includes(id));
        // When everything is taken the last goal stays on show; without goals the texts are blank.
        const shown = next ?? goals[goals.length - 1];
        this.claimable = next && kills >= next.param ? next : null;
        const [state, style] = this.claimable
            ? [this.words.ready, TextStyle.good]
            : next
              ? ['未达标', TextStyle.bad]
              : ['已领取', DONE];
        const color = getCol(style);
        this.txt_kill.runs = [
            { text: Lang.get(this.words.kills) },
            { text: String(kills), color: getCol(TextStyle.good) },
        ];
        this.txt_count.runs = [{ text: shown ? `${kills}/${shown.param}` : '', color }];
        this.txt_state.runs = [{ text: shown ? Lang.get(state) : '', color, underline: this.claimable !== null }];
        this.list_render.items = BoxUtil.getItemOrBox(shown?.reward ?? '');
    }
}
