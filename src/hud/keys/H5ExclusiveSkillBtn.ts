import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { MovieClip } from '#kit/MovieClip';
import { clock } from '#platform/clock';
import { Holdings } from '#ui/life/Holdings';
import { RandomSkillBtn } from './RandomSkillBtn';

const SWEEP = { path: 'resource/assets/eff/gameui/H5SkillCdEff', frames: 36, scale: 0.7 };
const [READY, RESTS] = [50, 49];

/** The skill that the map grants. */
export class H5ExclusiveSkillBtn extends RandomSkillBtn {
    private readonly holdings = new Holdings();

    constructor() {
        super();
        this.onTap(() => gd.arpgInst.sendNotif(Notif.mapSkillUsed));
        this.onDispose(() => this.holdings.release());
    }

    private get skill(): Row<'skill'> | undefined {
        return cm.skill[gd.arpgInst.mapskillid];
    }

    setState(): void {
        const { skill } = this;
        this.img_shovel.source = skill ? `S_${skill.icon}` : '';
        this.txt_cd.visible = skill !== undefined;
        this.showReady();
    }

    /** The skill has been cast: counts down until it can be cast again. */
    setCD(): void {
        const { skill } = this;
        if (!skill) return;
        this.holdings.release();
        this.clearMaskCd();
        const left = ((gd.skill.skillCDs[skill.id] ?? 0) - clock.now) / 1000;
        if (left <= 0) return this.showReady();
        this.maskCd = this.addChildBelow(new MovieClip(SWEEP.path), this.txt_cd);
        Object.assign(this.maskCd, { x: 4, y: 4, scaleX: SWEEP.scale, scaleY: SWEEP.scale });
        this.maskCd.rate = SWEEP.frames / left;
        this.maskCd.play(1, () => this.clearMaskCd());
        this.txt_cd.color = getCol(RESTS);
        this.holdings.countDown(
            DateUtil.serverNow() / 1000 + left,
            seconds => {
                this.txt_cd.text = `CD：${seconds}`;
            },
            () => this.showReady(),
        );
    }

    private showReady(): void {
        this.clearMaskCd();
        Object.assign(this.txt_cd, { text: Lang.get('可使用'), color: getCol(READY) });
    }
}
