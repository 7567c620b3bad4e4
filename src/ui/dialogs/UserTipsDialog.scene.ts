/*
 * Opens the agreement window with a long text, with and without the button for withdrawing
 * consent.
 */
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { windowScene } from '#main/gallery';

const TEXT = '我们重视您的个人信息。本协议说明我们收集哪些信息、用于何处，以及您如何查询、更正和删除。<br><br>'.repeat(
    9,
);

export default windowScene('UserTipsDialog', {
    agreement: () => void uim.show(UIType.UserTipsDialog, new UIData(0, TEXT, '《用户协议》')),
    // The fourth argument makes that button visible.
    privacy: () => void uim.show(UIType.UserTipsDialog, new UIData(0, TEXT, '《隐私协议》', true)),
});
