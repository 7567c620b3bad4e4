import { js_gameVars } from '#core/settings';
import { Vars } from '#core/Vars';
import { http } from '#platform/http';
import { RechargePage } from './RechargePage';

/** What the web service says of the recharges to list. */
type Options = { data?: { content?: string | number }[] };

const USUAL = 1;

/** Recharging. */
export class RechargePop extends RechargePage {
    protected override readonly kind = 1;

    override refr(): void {
        super.refr();
        this.img_title.source = 'bg_top_2';
        this.grp_sanguobi.visible = false;
    }

    /** The page, or the operator's web service, chooses the recharges. */
    override updateInfo(): void {
        const { rechargeType, API_HTAPI } = js_gameVars;
        if (rechargeType || !API_HTAPI) return this.listType(rechargeType || USUAL);
        const address = `${API_HTAPI}recharge_option.php?platform=${encodeURIComponent(Vars.platform)}`;
        http.json<Options>(address, options => {
            if (this.inView) this.listType(options?.data?.[0]?.content || USUAL);
        });
    }

    private listType(type: unknown): void {
        this.listProducts(row => row.rechargetype === Number(type));
    }
}
