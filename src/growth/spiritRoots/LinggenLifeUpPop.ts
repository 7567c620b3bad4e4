/*
 * Hosts two tabs and keeps the second one shut until canOpenShenghua finds a complete continent.
 * That rule is asked in two places, when the window picks its first tab and when the player
 * switches, so both must change together. Notifications whose id is in HINTS redraw the red hint.
 */
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import type { RadioValue } from '#kit/RadioGroup';
import { LinggenshenghuaModel } from '#net/messages/groups/LinggenshenghuaModel';
import { PopCommon } from '#ui/PopCommon';
import { LingGenShengHuaPanel } from './LingGenShengHuaPanel';
import { LinggenLifeUpView } from './LinggenLifeUpView';

const [GUARDIANS, SUBLIMATION] = [0, 1];
/**
 * checkRed reads the bag, the levels and the use count, so news of these has to redraw the hint.
 */
const HINTS: readonly number[] = [Notif.redDotsChanged, Notif.bagChanged, Notif.sublimationChanged];

/** Spirit roots: the guardians of the zodiac, and what they can become. */
export class LinggenLifeUpPop extends PopCommon {
    protected override readonly tabs = [
        { title: '生肖守护', page: LinggenLifeUpView },
        { title: '天命升华', page: LingGenShengHuaPanel, hint: () => gd.linggentianmingData.checkRed() },
    ];

    override refr(): void {
        super.refr();
        this.bindSubject(gd.linggenshenghua, gd.bag, gd.angler);
        LinggenshenghuaModel.ins().send1();
    }

    override update(id: number): void {
        if (HINTS.includes(id)) this.redraw(this.updaRedHint);
    }

    override radioChangeHandler(value: RadioValue): void {
        if (value !== SUBLIMATION || gd.linggentianmingData.canOpenShenghua()) return super.radioChangeHandler(value);
        ncm.err(Lang.get('激活1个大陆所有生肖守护开启'));
        // Without the call to super the old page stays, so the selection is put back to match it.
        this.occupation.selectedValue = GUARDIANS;
    }

    protected override chooseTab(): number {
        return gd.linggentianmingData.canOpenShenghua() ? super.chooseTab() : GUARDIANS;
    }
}
