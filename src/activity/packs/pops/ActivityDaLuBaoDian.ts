import { activitiesBy } from '#core/activitiesBy';
import { cm } from '#core/cm';
import { Html } from '#core/Html';
import { Logic } from '#core/Logic';
import { skinned } from '#kit/skins/skinned';
import { isOpen } from '../../model/ActivityGoals';
import { isBoughtOut } from '../purchases/purchases';
import { type Offer, OfferPop } from './OfferPop';

const [LANDS, GROUP] = [650, 25];
const Side = { packs: 1, help: 2 } as const;

/** Packs for each land, and what one should know about them. */
export class ActivityDaLuBaoDian extends skinned(OfferPop, 'ActivityDaLuBaoDianSkin') {
    override myCreated(): void {
        super.myCreated();
        this.hold(this.rg_side.onChange(side => this.showSide(Number(side))));
    }

    override refr(): void {
        super.refr();
        this.rg_side.selectedValue = Side.packs;
        this.showSide(Side.packs);
    }

    protected override findOffers(): Offer[] {
        const offers = activitiesBy('showType', LANDS)
            .filter(row => row.group === GROUP && isOpen(row) && Logic.checkCondition(row.conditions))
            .flatMap(activity =>
                Object.values(cm.purchase[activity.id] ?? {})
                    .filter(pack => !isBoughtOut(pack))
                    .map(pack => ({ activity, label: pack.desc, pack })),
            );
        const last = offers.at(-1);
        if (last) this.label_description.runs = Html.toEle(cm.lang[last.activity.description]);
        return offers;
    }

    private showSide(side: number): void {
        this.grp_libao.visible = side === Side.packs;
        this.grp_help.visible = side === Side.help;
    }
}
