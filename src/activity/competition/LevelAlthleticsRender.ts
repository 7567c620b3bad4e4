/*
 * Draws one goal of a competition: its text, the places left, and either a button or a note about
 * why there is none. The base cell works out the status and calls back through `offer` and
 * `showInstead`. Texts and colours depend on the type or the id of the activity, which are
 * different numbers and are compared with different constants.
 */
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { TextStyle } from '#core/registries/TextStyle';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { GoalCell, type GoalEntry, type Offer } from '../goals/GoalCell';
import { beanOf, type GoalStatus } from '../goals/goalStatus';

/** Kinds of activities, and one activity, whose goals lead to where they are reached. */
const LEADING = [202, 19828];
/**
 * An activity's id, unlike the types in `LEADING`.
 */
const POWER = 119;
const TALISMANS = 337;
const ATTACK = 41;
/**
 * Also an id: this one activity is of type `ATTACK` but keeps the general wording.
 */
const LEVEL_RACE = 41001;
/** What a career calls its attack. */
const ATTACKS: Readonly<Record<number, string>> = { 2: '魔法', 3: '道术' };
/** Where the button stands when the places that are left are told below it. */
const ABOVE = -11;
/** What stands in place of the button, and its style. */
const NOTES: Partial<Record<GoalStatus, readonly [text: string, style: number]>> = {
    open: ['条件不足', 48],
    taken: ['已领取', 46],
    gone: ['无剩余', 49],
};

/** One goal of a competition. */
export class LevelAlthleticsRender extends skinned(GoalCell, 'ActivityLevelAlthleticsSkin.list_item') {
    protected override toInitDataBase(): void {
        super.toInitDataBase();
        const { data } = this;
        if (!data) return;
        this.img_bg.source = this.itemIndex % 2 ? 'acti_hddtbg' : 'acti_hddtbg1';
        this.txt_goal.runs = Html.toEle(goalText(data));
        const bean = beanOf(data.config);
        const left = Math.max(0, bean?.leftCount ?? 0);
        // Places are told only for a goal that limits them, and only once its record is known;
        // otherwise the button stays in the middle.
        this.txt_left.visible = data.config.count > 0 && bean !== null;
        // Note and button stand in for each other, so both move together.
        this.btn_get.verticalCenter = this.txt_note.verticalCenter = this.txt_left.visible ? ABOVE : 0;
        this.txt_left.runs = Html.toEle(Lang.get('剩余名额 : {0}', Html.str(left, getCol(left ? 46 : 49))));
    }

    protected override offer({ msg }: GoalEntry): Offer {
        return LEADING.includes(msg.activityType) || msg.id === POWER ? 'go' : null;
    }

    protected override showInstead(status: GoalStatus, isOffered: boolean): boolean {
        // An offered button wins over any note. A status without an entry in `NOTES` gives
        // undefined as well, and the button stays.
        const note = isOffered ? undefined : NOTES[status];
        this.txt_note.visible = note !== undefined;
        if (note) Object.assign(this.txt_note, { text: Lang.get(note[0]), color: getCol(note[1]) });
        return note !== undefined;
    }
}

function goalText({ config, msg }: GoalEntry): string {
    if (msg.activityType === TALISMANS) {
        const now = beanOf(config)?.now ?? 0;
        // With 120 spent of 500 this reads `120/500` in the bad colour; from 500 on it turns to
        // the good one.
        const counted = Html.str(`${now}/${config.goal}`, getCol(now >= config.goal ? TextStyle.good : TextStyle.bad));
        return Lang.get('灵符消耗<br>{0}', counted);
    }
    const attack = ATTACKS[gd.player.career];
    // A career without an entry in `ATTACKS` keeps the text of the table unchanged.
    const isOwn = msg.activityType === ATTACK && msg.id !== LEVEL_RACE && attack !== undefined;
    return isOwn ? config.goalShow.replaceAll('攻击', attack) : config.goalShow;
}
