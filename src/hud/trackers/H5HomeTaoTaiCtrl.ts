/*
 * Runs three timers for a league bout: the end of the bout, the guard of the palace, and the time
 * for which guilds have held it. The refresh starts them all, and notices restart the end clock or
 * the palace lines. Those two keep a stop function, which has to be called before a new timer
 * takes over the same labels. The guard clock is started by the refresh and has no notice of its
 * own.
 */
import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { skinned } from '#kit/skins/skinned';
import { UIBase } from '#ui/UIBase';
import { clockLine } from './clockLine';
import { closing } from './closing';
import { endOf } from './eventClock';

const KNOCKOUT = 25;
/** The palace is guarded for so many seconds. */
const GUARDED = 60;
const SECOND = 1000;

/** A bout of the league: how long it goes on, and how long each guild has held the palace. */
export class H5HomeTaoTaiCtrl extends skinned(UIBase, 'H5HomeTaoTaiSkin') {
    /**
     * Both begin as empty functions, so the first draw can stop its predecessor without a check.
     */
    private stopClock = (): void => {};
    private stopHolder = (): void => {};

    override refr(): void {
        super.refr();
        this.bindSubject(gd.leaguebattleData);
        this.showEnd();
        this.showGuard();
        this.showPalace();
    }

    override update(id: number): void {
        if (id === Notif.leaguePalaceScores) this.redraw(this.showPalace);
        else if (id === Notif.leagueReadyCountdown) this.redraw(this.showEnd);
    }

    private showEnd(): void {
        this.stopClock();
        const { gameReadyCountDownInfo: told } = gd.leaguebattleData;
        // A told end is in milliseconds and is turned into seconds; with another style, or nothing
        // told, the end comes from the event clock.
        const end = told?.styleType === 1 ? told.endTime / SECOND : endOf(KNOCKOUT);
        this.stopClock = clockLine(this, this.txt_time, closing(end), {
            before: '活动倒计时：',
            style: TextStyle.good,
            whole: true,
            after: '活动倒计时：已结束',
        });
    }

    private showGuard(): void {
        const starts = cm.dailyActivityTime[KNOCKOUT]?.startTime ?? 0;
        // Adds up in seconds: curZeroTime is in milliseconds and startTime in minutes. A startTime
        // of 1200 gives 72000 + 60 = 72060 seconds after curZeroTime.
        const end = gd.serv.curZeroTime / SECOND + starts * 60 + GUARDED;
        this.txt_guard.text = '';
        if (end * SECOND <= DateUtil.serverNow()) return;
        clockLine(this, this.txt_guard, end, { before: '守卫倒计时：', style: TextStyle.good, whole: true, after: '' });
    }

    private showPalace(): void {
        this.stopHolder();
        const { huangGongScoreInfo: info, palaceToldAt } = gd.leaguebattleData;
        const guilds = info?.unions.flatMap(guild => guild ?? []) ?? [];
        const lines = [this.txt_time1, this.txt_time2];
        // A zero id means that nobody holds the palace, so it must not match a guild whose id is
        // zero as well.
        const holder = guilds.find(({ unionId }) => !unionId.isZero() && info && unionId.equals(info.unionId));
        const show = (): void => {
            for (const [at, line] of lines.entries()) {
                const guild = guilds[at];
                // Scores are milliseconds held up to the last message; the holder alone gains the
                // time since then. A score of 5200 told 1500 ms ago makes 6700, shown as 7
                // seconds.
                const more = guild && guild === holder ? DateUtil.serverNow() - palaceToldAt : 0;
                const seconds = Math.ceil(((guild?.score ?? 0) + more) / SECOND);
                line.text = guild ? `${guild.unionName}${Lang.get(' 占领时间：')}${seconds}${Lang.get('秒')}` : '';
            }
        };
        show();
        if (holder) this.stopHolder = this.every(SECOND, show);
        this.txt_union.text = Lang.get('当前占领：') + (holder?.unionName ?? Lang.get('无'));
    }
}
