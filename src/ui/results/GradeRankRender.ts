import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { escapeText } from '#core/text/richText';
import { skinned } from '#kit/skins/skinned';
import type { Long } from '#net/messages/Long';
import { ItemRendererBase } from '../ItemRendererBase';

/** A place in the ranking of an activity. */
export interface GradeRank {
    /** The activity's row of this place. */
    config: { showReward: string; rankNeedDesc: string };
    /** The place, from 1. */
    index: number;
    /** Who has it; nobody: it is still free. */
    msg?: { roleName: string; param: Long; rein: number } | null;
    /** What is ranked. */
    type: number;
    isSelf?: boolean;
    /** Of the place above; for the own entry. */
    nextScore?: number;
}

const VALUE = 50;
const [HUNTS, ATTACK, ONLY_NAMES, LEVELS] = [4200, 42, 20009, 430];
/** A distance above it has a line of its own. */
const LONG_DISTANCE = 9_999_999;
/** What is ranked -> how the score is written. */
const VALUES: Readonly<Record<number, string>> = {
    433: '神斧：{0}',
    435: '转生：{0}转',
    438: '套装：{0}',
    44: '战力：{0}',
    267: '神兵：{0}',
    29: '消耗{0}',
    117: '聚元精魄：{0}',
    43: '特戒等级：{0}',
    [HUNTS]: '寻宝：{0}',
};

/** A place, who has it and why, and what it brings. */
export class GradeRankRender extends skinned(ItemRendererBase<GradeRank>, 'GradeRankRenderSkin') {
    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        const { index, config, isSelf } = data;
        const isFirst = index <= 3;
        this.img_bg.source = isSelf ? 'row_on' : this.itemIndex % 2 ? 'acti_hddtbg' : 'acti_hddtbg1';
        this.img_rank.source = isFirst ? `acti_rank${index}` : '';
        this.txt_rank.text = isFirst ? '' : index;
        this.txt_name.runs = Html.toEle(describe(data));
        this.list_item.items = BoxUtil.getItemOrBox(config.showReward);
    }
}

/** Who has the place and why, as rich text. */
function describe({ msg, type, isSelf, nextScore, config }: GradeRank): string {
    if (!msg) return `${Lang.get('虚位以待')}<br>${config.rankNeedDesc}`;
    const name = escapeText(msg.roleName);
    const score = msg.param.toNumber();
    if (type === ONLY_NAMES) return name;
    if (type === HUNTS || type === ATTACK) {
        if (!isSelf) return name;
        if (nextScore) return `${name}<br>${distance(type, nextScore - score)}`;
    }
    return `${name}<br>${Html.str(textOf(type, score, msg.rein), Logic.getCol(VALUE))}`;
}

function distance(type: number, left: number): string {
    const before = Lang.get('距离上一名');
    if (type === HUNTS) return `${before}${left}${Lang.get('次')}`;
    return left > LONG_DISTANCE ? `${before}<br>${left}` : `${before}${left}`;
}

function textOf(type: number, score: number, rein: number): string {
    if (type !== LEVELS) return Lang.get(VALUES[type] ?? '{0}', score);
    const stage = cm.zhuansheng[rein]?.level;
    return `${stage ? `${stage}${Lang.get('重')}` : ''}${score}${Lang.get('级')}`;
}
