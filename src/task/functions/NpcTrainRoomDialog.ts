import { cm } from '#core/cm';
import { constants } from '#core/constants';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { TaskState } from '../model/taskTypes';
import { closeTalk, FunctionTalk } from './FunctionTalk';
import { NpcTrainRoomBtn, type TrainRoom } from './NpcTrainRoomBtn';

/** The main task that sends the player here for the first time. */
const GUIDED_TASK = 23;
/** What is said first, and the rules (numbers assumed). */
const TEXT = { main: 2921, rules: 2922 };
const [LEAVE, BACK, RULES] = ['退  出', '返  回', '查看练功房规则'];
/** So many rooms are told of in the texts. */
const ROOMS = 3;

/** The talk with the keeper of the training rooms. */
export class NpcTrainRoomDialog extends skinned(FunctionTalk, 'NpcTrainRoomDialogSkin') {
    private showsRules = false;

    protected override myCreated(): void {
        super.myCreated();
        this.list_deliver.itemRenderer = NpcTrainRoomBtn;
        this.addAutoEventListener(() => (this.showsRules ? this.showDesc(false) : closeTalk()), this.btn1);
        this.addAutoEventListener(() => this.showDesc(true), this.btn2);
        this.btn2.data = Lang.get(RULES);
    }

    protected override refresh(npc: Row<'npc'>): void {
        const { currentMainTask: task } = gd.task;
        if (task?.id === GUIDED_TASK && task.state === TaskState.Accepted) gd.task.sendNotif(Notif.taskGuide, task);
        this.bindSubject(gd.bag);
        this.present(npc, '');
        const rooms = String(npc.button).split('&');
        this.list_deliver.items = String(npc.deliver)
            .split('#')
            .map((id, at): TrainRoom => ({ id, infor: rooms[at] ?? '' }));
        this.showDesc(false);
    }

    override update(id: number): void {
        if (id === Notif.currenciesChanged) this.txt_desc.runs = Html.toEle(this.words); // stays where it was scrolled to
    }

    override clear(): void {
        super.clear();
        if (this.isCreated) this.list_deliver.items = [];
    }

    /** What the rooms bring the player now, and what it has to pay with. */
    showCoinAndExp(text: number): string {
        const [first = 0, second = 0] = constants.TrainRoomCoin;
        const rooms = Array.from({ length: ROOMS }, (_, at) => experienceIn(constants.TrainRooms[at] ?? 0));
        return Lang.getId(text, ...rooms, gd.bag.getCount(first, true), gd.bag.getCount(second, true));
    }

    private showDesc(showsRules: boolean): void {
        this.showsRules = showsRules;
        this.btn1.data = Lang.get(showsRules ? BACK : LEAVE);
        this.btn2.visible = !showsRules;
        this.say(this.txt_desc, this.words);
    }

    private get words(): string {
        return this.showCoinAndExp(this.showsRules ? TEXT.rules : TEXT.main);
    }
}

/** "level#?#experience|…": the last entry that the player has reached. */
function experienceIn(room: number): number {
    let experience = 0;
    for (const entry of (cm.liangongfang[room]?.pointXp ?? '').split('|')) {
        const [level = 0, , value = 0] = readNumbers(entry);
        if (level > gd.player.level) break;
        experience = value;
    }
    return experience;
}
