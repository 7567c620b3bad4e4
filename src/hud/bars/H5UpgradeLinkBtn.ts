import { cm } from '#core/cm';
import { Logic } from '#core/Logic';
import { Button } from '#kit/Button';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import type { UpgradeLink } from './upgrades';

const SIZE = { width: 160, height: 40 };

/** Leads to a system that can make the player stronger now. */
export class H5UpgradeLinkBtn extends ItemRenderer<UpgradeLink> {
    private readonly button = this.addChild(Object.assign(new Button('btn_bronze_s'), SIZE));

    constructor() {
        super();
        Object.assign(this, SIZE);
        Object.assign(this.button.caption, { size: 18, color: 0xfff3c4, stroke: 2 });
        this.button.onTap(() => Logic.checkLinkOpen2(this.data?.link));
    }

    protected override dataChanged(): void {
        this.button.label = cm.woyaobianqiang[this.data?.cfgId ?? 0]?.name ?? '';
    }
}
