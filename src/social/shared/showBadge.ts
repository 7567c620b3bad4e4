import type { PlatformBadge } from '#core/contracts/messages';
import { Vars } from '#core/Vars';
import type { Group } from '#kit/Group';
import { BlueVipComponent } from '#ui/badges/BlueVipComponent';

/** A platform that draws its badges itself. */
const PICTURES = 121;

/** Shows the badge of a platform's member in a group of its own; without one the group is empty. */
export function showBadge(group: Group, bean: PlatformBadge | null): void {
    group.disposeChildren();
    const channel = Number(Vars.$channel);
    if (!bean || !(channel === PICTURES ? bean.level > 0 : bean.isMember)) return;
    const badge = group.addChild(new BlueVipComponent());
    if (channel === PICTURES) badge.showIcon(`icon_birxa_vip_0${bean.level}`, true);
    else badge.setdata(bean.isMember, bean.level, bean.yearPay, bean.luxury);
}
