import { cm } from '#core/cm';
import type { GuildSummary } from '#core/contracts/messages';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { getCol } from '#core/text/getCol';
import { escapeText } from '#core/text/richText';
import type { Button } from '#kit/Button';
import type { Label } from '#kit/Label';
import { needs } from '#kit/skins/skinned';
import { UnionModel } from '#net/messages/groups/UnionModel';
import { AlertDialog } from '#ui/alerts/AlertDialog';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { onAgree } from '../../shared/ask';

interface Parts {
    txt_name: Label;
    /** What a newcomer has to be. */
    txt_condition: Label;
    /** The player has applied. */
    txt_ysq: Label;
    /** How long a war, or an alliance, lasts. */
    txt_evTime: Label;
    btn_sqhh: Button;
}

/** What the player's guild has with another one. */
export const RELATION = { none: 0, war: 1, alliance: 2 } as const;
const WORDS: Readonly<Record<number, string>> = { 1: '交战中', 2: '同盟中' };

const CASTLE_COLOUR = 0xf07241;
const [NAME_STYLE, REFUSAL_STYLE] = [46, 46];
const ONLY_ASKED = 1;
const HAS_APPLIED = 2;
/** Alert before somebody joins the stronger camp. */
const STRONGER_CAMP = 215;
/** Kinds of daily events during which guilds take in nobody, and the words for that. */
const SIEGES: readonly number[] = [2, 20, 42];
const SIEGE_TEXT = 2619;

/** Another guild: the player can join it, or sees what is between it and its own. */
export abstract class GuildRow extends needs<Parts>()(ItemRendererBase<GuildSummary>) {
    evType: number = RELATION.none;
    /** When the war or the alliance ends, in ms. */
    endTime = 0;
    private stopTime = (): void => {};

    protected override toInitUIInfo(): void {
        this.btn_sqhh.onTap(() => this.onSqClickHandler());
    }

    protected override toInitDataBase(): void {
        const { data } = this;
        this.clearTime();
        if (!data) return;
        const { unionName, enterLevel, autoEnter, applyState } = data;
        const isCastle = gd.union.sbkLeaderBean?.unionName === unionName;
        if (isCastle) {
            const castle = Html.str(Lang.get('【王城】'), CASTLE_COLOUR);
            this.txt_name.runs = Html.toEle(Html.str(escapeText(unionName), getCol(NAME_STYLE)) + castle);
        } else this.txt_name.text = unionName;
        const { haveUnion } = gd.union;
        const joinsAtOnce = autoEnter === ONLY_ASKED;
        this.btn_sqhh.label = Lang.get(joinsAtOnce ? '加入' : '申请');
        this.btn_sqhh.visible = !haveUnion && applyState !== HAS_APPLIED;
        this.txt_ysq.visible = !haveUnion && applyState === HAS_APPLIED;
        const level = Html.numToWan(enterLevel) + Lang.get('级');
        this.txt_condition.text = haveUnion || joinsAtOnce ? level : Lang.get('需要申请');
        if (haveUnion) this.showRelation(data);
    }

    protected override destroy(): void {
        this.clearTime();
    }

    /** Asks the guild to take the player in. */
    protected onSqClickHandler(): void {
        const { data } = this;
        if (!data) return;
        const wait = gd.union.joinCd - Math.round(DateUtil.serverNow() / 1000);
        if (wait > 0) {
            const left = DateUtil.getTimeStrHMS(wait);
            return ncm.err(Lang.get('退会冷却中，{0}后可申请加入行会！', left), getCol(REFUSAL_STYLE));
        }
        const apply = (): void => UnionModel.ins().send1(data.unionId);
        if (checkAddUnion()) {
            apply();
            ncm.err(Lang.getId(SIEGE_TEXT));
        } else if (data.zhenYing && data.zhenYing === strongerCamp())
            AlertDialog.showAlertById(STRONGER_CAMP, onAgree(apply));
        else apply();
    }

    private showRelation({ unionId }: GuildSummary): void {
        const { unionWarList, unionAllianceList } = gd.union;
        const lasts = (time: number): boolean => DateUtil.serverNow() < time;
        const [war, alliance] = [unionWarList, unionAllianceList].map(
            list => list[unionId.toString()]?.time.toNumber() ?? 0,
        );
        if (unionId.equals(gd.player.unionid)) return;
        if (war && lasts(war)) [this.evType, this.endTime] = [RELATION.war, war];
        else if (alliance && lasts(alliance)) [this.evType, this.endTime] = [RELATION.alliance, alliance];
        if (!this.evType) return;
        this.txt_evTime.visible = true;
        this.txt_evTime.color = this.evType === RELATION.war ? Html.New106 : Html.New101;
        this.stopTime = this.countDown(
            this.endTime / 1000,
            left => {
                this.txt_evTime.text = `${Lang.get(WORDS[this.evType] ?? '')} ${DateUtil.getTimeStrHMS(left)}`;
            },
            () => this.toInitDataBase(),
        );
    }

    private clearTime(): void {
        this.stopTime();
        this.evType = RELATION.none;
        this.txt_evTime.visible = false;
    }
}

/** Whether one of the events runs during which guilds are closed. */
const checkAddUnion = (): boolean =>
    Object.values(cm.dailyActivityTime).some(
        ({ id, activityType }) => SIEGES.includes(activityType) && DateUtil.checkDailyState(id) === 1,
    );

/** The camp that has more than twice the other one's power; 0: none. */
export function strongerCamp(): number {
    const { jingYun = 0, shenFeng = 0 } = gd.zhenying.ZYShiLiInfo ?? {};
    if (!jingYun && !shenFeng) return 0;
    if (!jingYun || shenFeng > 2 * jingYun) return 2;
    return !shenFeng || jingYun > 2 * shenFeng ? 1 : 0;
}
