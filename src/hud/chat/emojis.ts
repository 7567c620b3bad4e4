/** What can be put into a chat line as "#" and its word; each picture is named "emoji_" and the word. */
export const EMOJIS: readonly string[] = [
    ...['微笑', '大笑', '坏笑', '得意', '酷', '爱慕', '亲亲', '害羞'],
    ...['吐舌', '惊讶', '疑问', '流汗', '难过', '大哭', '发怒', '晕'],
    ...['睡觉', '再见', '赞', '抱拳', '爱心', '鲜花', '干杯', '宝剑'],
];
