import type { PlatformBadge } from '#core/contracts/messages';
import { Vars } from '#core/Vars';
import type { Group } from '#kit/Group';
import type { Label } from '#kit/Label';
import { BlueVipComponent } from '#ui/badges/BlueVipComponent';

/** A platform that draws its badges itself. */
const PICTURES = 121;

/** What the mark of those who pay by the year takes beside the badge. */
const YEAR = 22;
const GAP = 4;

/** Shows the badge of a platform's member, if he is one, in its place beside the name; both stand in a row of a given width. */
export function showBadge(place: Group, name: Label, bean: PlatformBadge | null, isBehind: boolean): void {
    const badge = bean && badgeOf(bean);
    place.disposeChildren();
    place.visible = badge !== null;
    if (badge) place.addChild(badge);
    const row = place.parent;
    if (!row) return;
    row.addChild(isBehind ? place : name); // it stands last from now on
    name.maxWidth = row.width - (badge ? badge.width + GAP : 0);
}

function badgeOf({ isMember, level, yearPay, luxury }: PlatformBadge): BlueVipComponent | null {
    const isPicture = Number(Vars.$channel) === PICTURES;
    if (!(isPicture ? level > 0 : isMember)) return null;
    const badge = new BlueVipComponent();
    if (isPicture) badge.showIcon(`icon_birxa_vip_0${level}`, true);
    else {
        badge.setdata(isMember, level, yearPay, luxury);
        if (yearPay) badge.width += YEAR;
    }
    return badge;
}
