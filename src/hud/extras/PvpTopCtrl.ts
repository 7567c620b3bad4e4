import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { mStage } from '#core/mStage';
import { Notif } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { UIBase } from '#ui/UIBase';

const TOP = 6;
const BLUE = 2;
/** On narrow screens it stands right of the player's states. */
const BESIDE = 450;
/** So many seconds before its end, a fight on the ladder is counted down. */
const LAST_SECONDS = 3;
const NEWS: readonly number[] = [
    Notif.sideScoresChanged,
    Notif.ladderBattleState,
    Notif.strongholdTotalScore,
    Notif.strongholdPlayersArrived, // it tells the own team
];

/** Stands where the activity buttons were: how a battle between servers stands, and how long it goes on. */
export class PvpTopCtrl extends skinned(UIBase, 'PvpTopCtrlSkin') {
    private stopCount = (): void => {};

    override refr(): void {
        super.refr();
        this.bindSubject(gd.honourbattle, gd.arpgInst);
        this.showScores();
        this.showTime();
    }

    override update(id: number): void {
        if (NEWS.includes(id)) this.redraw(this.showScores);
        else if (id === Notif.mapEntered) this.redraw(this.showTime);
    }

    override onResize(width: number): void {
        const x = Math.max(BESIDE, Math.round((width - this.width) / 2));
        Object.assign(this, { x, y: mStage.safeTop + TOP });
    }

    override closed(): void {
        super.closed();
        gd.arpgInst.sendNotif(Notif.ladderFightEnded);
    }

    private showScores(): void {
        const [own, enemy] = scores();
        this.txt_own.text = own;
        this.txt_enemy.text = enemy;
    }

    private showTime(): void {
        this.stopCount();
        this.stopCount = this.countDown(gd.arpgInst.endTime, left => {
            this.txt_time.text = DateUtil.getTimeStrHMS(left).slice(-5);
            if (left === LAST_SECONDS && gd.honourbattle.isWzzbMap) gd.arpgInst.sendNotif(Notif.ladderTimedOut);
        });
    }
}

/** The own side's, then the other one's: points of strongholds, or fallen enemies on the ladder. */
function scores(): [own: number, enemy: number] {
    const { is5v5, isWzzbMap, qzjdtotalscore, kf5v5MyTeam, wzzbFightInfo, myCamp, scoreInfo } = gd.honourbattle;
    const sum = (fighters: readonly { side: number; points: number }[], own: number): [number, number] => {
        const of = (isOwn: boolean): number =>
            fighters.reduce((total, { side, points }) => total + ((side === own) === isOwn ? points : 0), 0);
        return [of(true), of(false)];
    };
    if (is5v5) {
        const { redScore = 0, blueScore = 0 } = qzjdtotalscore ?? {};
        return kf5v5MyTeam === BLUE ? [blueScore, redScore] : [redScore, blueScore];
    }
    if (isWzzbMap) {
        const fighters = (wzzbFightInfo?.duplicateInfoBean ?? []).flatMap(one => one ?? []);
        return sum(
            fighters.map(({ camp, KillCount }) => ({ side: camp, points: KillCount })),
            myCamp,
        );
    }
    return [scoreInfo?.selfScore ?? 0, scoreInfo?.enemyScore ?? 0];
}
