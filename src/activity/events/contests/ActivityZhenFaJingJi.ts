/*
 * Shows a competition's goals in order, with a header that tells how far the player has come.
 * `measureOf` picks the wording of the header from the activity's kind, its name or the text of
 * its first goal. When a goal changes, the cells are told about the effect first, and then the
 * list is drawn again.
 */
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Notif, type NotifArgs } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { ActivityPage } from '../../ActivityPage';
import { GOAL_NEWS, goalOrder } from '../../goals/goalStatus';
import { goalsOf } from '../../model/ActivityGoals';
import { zhenfaJingJiRender } from './zhenfaJingJiRender';

const [LABEL, PICTURES] = [46, 69];
const SPENDING = 19828;
const HEROES = 200193;
const WITHOUT_HEADER = 31023;

/** What the player's progress is called, and its unit. */
function measureOf({ id, activityType, name }: Row<'activitys'>, firstGoal: string): readonly [string, string?] | null {
    // The kind is tested before the name, so a spending activity gets a spending label whatever it
    // is called.
    if (activityType === SPENDING) return [id === HEROES ? '名将招募次数:' : '累计已消耗：'];
    if (name === '通天竞技') return ['通天之路已通过：', '层'];
    if (name !== '魂环竞技') return null;
    // Two competitions share this name, and only the goal's text tells spending from reaching a
    // level.
    return firstGoal.includes('魂环之心') ? ['魂环之心消耗：'] : ['魂环等级达到：', '级'];
}

/** A competition in what players raise: formations, footprints, their sect, the tower or rings of souls. */
export class ActivityZhenFaJingJi extends skinned(ActivityPage, 'ActivityZhenFaJingJiSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = zhenfaJingJiRender;
        this.addAutoEventListener(this.showHelp, this.btn_help);
    }

    override refr(): void {
        super.refr();
        this.showPictures({ other: this.img_title }, PICTURES);
        // `showPictures` must have run by now: a pictured title makes the name in the header
        // superfluous.
        if (this.img_title.source) this.head_face.named = false;
        this.txt_now.visible = this.actMsg.id !== WITHOUT_HEADER;
        this.showTimeLeft(this.txt_time, { prefix: '', prefixStyle: null, ended: '活动已结束' });
        this.updateInfo();
    }

    override update(...[id, data]: NotifArgs): void {
        // Each cell gets a yes or no, so the effect is on only where both activity and goal match;
        // the same goal number in another activity does not count.
        if (id === Notif.goalChanged)
            for (const cell of this.list_item.cells)
                if (cell instanceof zhenfaJingJiRender)
                    cell.setEff(data.activityId === this.actMsg.id && cell.data?.config.goal === data.goal);
        if (GOAL_NEWS.includes(id)) this.redraw(this.updateInfo);
    }

    updateInfo(): void {
        const { actMsg: msg } = this;
        const goals = [...goalsOf(msg.id)].sort(goalOrder);
        this.list_item.items = goals.map(config => ({ config, msg }));
        const measure = goals[0] && measureOf(msg, goals[0].goalShow);
        if (!measure) return;
        const [name, unit = ''] = measure;
        // Progress is read from the last bean of the activity; with none it is 0. A count of 12 in
        // the tower reads '通天之路已通过：12层'.
        const beans = gd.activity.activitygroups[msg.group]?.[msg.id]?.goalBean ?? [];
        const now = beans[beans.length - 1]?.now ?? 0;
        this.txt_now.runs = Html.toEle(`${Html.str(Lang.get(name), getCol(LABEL))}${now}${Lang.get(unit)}`);
    }
}
