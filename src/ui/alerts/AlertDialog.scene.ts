/*
 * Shows sample alerts, one scene per layout. No sample passes a callback, so pressing a button
 * merely closes the alert.
 */
import { late } from '#core/late';
import { windowScene } from '#main/gallery';
import { AlertDialog } from './AlertDialog';

export default windowScene('AlertDialog', {
    question: () => void late.AlertDialog.showAlertById(87, null, ['50', '灵符']),
    notice: () => void AlertDialog.showAlert('服务器将于十分钟后维护，请提前下线。', '提示', ['确定'], null, true),
    'with a cost': () => {
        // "2#50" has the digits#digits form, so it appears as a cost with an icon, not as text.
        AlertDialog.showAlert('是否刷新商店？', '', ['取消', '确定'], null, false, true, true, '2#50');
    },
    long: () => {
        const text =
            '滚滚长江东逝水，浪花淘尽英雄。是非成败转头空，青山依旧在，几度夕阳红。白发渔樵江渚上，惯看秋月春风。';
        AlertDialog.showAlert(`${text}<br>${text}`, '临江仙', ['我知道了', '前往认证'], null, true, true, true);
    },
    'longer than the screen': () => void AlertDialog.showAlert('滚滚长江东逝水，浪花淘尽英雄。'.repeat(60), '临江仙'),
    countdown: () => void late.AlertDialog.showAlertById(172),
    'one over another': () => {
        // Both cover what lies behind them, so the second hides the first until answered.
        late.AlertDialog.showAlertById(74, null, ['【吕布】']);
        AlertDialog.showAlert('您已断开连接，是否重连!', '断开连接', ['重 连', '刷新游戏']);
    },
});
