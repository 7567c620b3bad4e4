import { REBATE_KEY } from './rebate';

/** Where the parts of the practice world listen, and what the pages and the server list are told. */
export interface Places {
    /** The address by which the page, files and web service were asked for. */
    page: URL;
    /** Port of the game's web socket; the list names it less 8000, as every server list does. */
    socketPort: number;
    /** The content version that the tables carry in their names. */
    version: string;
}

/** The account that the sample page logs in with, unless its address names another: `?user=tester2`. */
const DEFAULT_USER = 'tester1';
export const tokenOf = (user: string): string => `tok-${user}`;

/** Whether the page came by this machine's own address, not over the network. */
const isLocal = ({ hostname }: URL): boolean => /^(localhost|127\.[\d.]+)$/.test(hostname);

/**
 * Over the network each browser has an account of its own, which it keeps and the login screen shows. The role screen
 * calls the server by its number, too.
 */
const FOR_GUESTS = `(function () {
  var account = new URLSearchParams(location.search).get("user");
  var fresh = "guest" + Math.random().toString(36).slice(2, 8);
  try {
    account = account || localStorage.getItem("practice_account") || fresh;
    localStorage.setItem("practice_account", account);
  } catch (refused) {
    account = account || fresh;
  }
  js_gameVars.username = account;
  js_gameVars.token = "tok-" + account;
  js_copyright = "账号 " + account + "（网址变了，用 ?user=" + account + " 找回）";
  Object.defineProperty(js_gameVars, "qufunameshow", { get: function () { return "1区"; }, set: function () {} });
})();
`;

/** The page settings (`settings.js`), as an operator's page sets them before the front starts. */
export function pageSettings({ page, version }: Places): string {
    const here = page.origin;
    const at = (path: string): string => JSON.stringify(`${here}/${path}`);
    const settings = {
        qufuType: isLocal(page) ? 2 : 1, // servers go by their names, or by their numbers
        qufuList: `${here}/list/`,
        APIlocation: `${here}/recent?`,
        API_HTAPI: `${here}/api/`,
        API_LIBAO: `${here}/api/`,
        rebateKey: REBATE_KEY,
        platform: 1,
        qudao: 100,
        channel: '',
        client: 1,
        appid: '1001',
        gameId: '',
        loginType: 0,
        apperwei: here, // the phone's app would be there
        weiduanUrl: here, // and the desktop's
        payType: 2,
        payPage: 0, // orders are paid at once; 1 and 2: on a page, in the two windows that can show one
        username: DEFAULT_USER,
        token: tokenOf(DEFAULT_USER),
        timestamp: '1700000000',
        sign: 'practice',
        v1: '',
        v2: '',
        v3: '',
        ip: '127.0.0.1',
        is_adult: 1,
        is_bindMobile: 0,
        server_id: 1,
        serverid: 1,
        serverName: '',
        serverHost: '',
        ssl: 0,
        forwardWs: '',
        isMobile: 1,
        mobileUI: null, // by the device
        isWX: 0,
        isQQ: 0,
        isAdroid: 0,
        isTxdt: 0,
        qufuTest: 0,
        qufu_version: '',
        qufuResVer: '1',
        cdnServer: '',
        cdn_version: version,
        resUrl: '',
        publish: 0,
        debug: 0,
        devEnv: 0,
        gameWidth: 0,
        gameHeight: 0,
        lowPerformance: 0,
        mylog: 0,
    };
    return `js_copyright = "";
js_gameVars = ${JSON.stringify(settings, null, 2)};
function apiPay(order) {
  var text = "order=" + encodeURIComponent(order.order_id) + "&page=" + js_gameVars.payPage;
  fetch(${at('pay?')} + text).then(function (reply) { return reply.json(); }).then(function (answer) {
    answer.product_id = order.product_id;
    order.callback.call(answer);
  });
}
function apiOpenWindowsUrl(order) {
  if (order.linkUrl) return void window.open(order.linkUrl, "_blank", "noopener");
  window.open(${at('identity?type=')} + Number(order.type) + "&user=" + encodeURIComponent(js_gameVars.username), "_blank", "noopener");
}
if (navigator.clipboard) getCopyText = function (done) { // pages without https have none
  navigator.clipboard.readText().then(function (text) { done(0, { text: text }); }, function () { done(1, {}); });
};
platform = {
  wxShare: function () {
    fetch(${at('shared?user=')} + encodeURIComponent(js_gameVars.username));
  },
  ask: function (page, fields) {
    fields.user = js_gameVars.username;
    return fetch(${at('phone/')} + page + "?" + new URLSearchParams(fields)).then(function (reply) { return reply.json(); });
  },
  sendMobileCode: function (phone) {
    this.ask("code", { phone: phone }).then(function (answer) { if (answer.msg) alert(answer.msg); });
  },
  bindMobile: function (phone, code, done) {
    this.ask("bind", { phone: phone, code: code }).then(function (answer) {
      if (answer.msg) return alert(answer.msg);
      js_gameVars.is_bindMobile = 1;
      done();
    });
  },
};
${isLocal(page) ? '' : FOR_GUESTS}(function () {
  var asked = new URLSearchParams(location.search);
  var user = asked.get("user");
  if (user !== null) {
    js_gameVars.username = user;
    js_gameVars.token = user && "tok-" + user;
  }
  asked.forEach(function (value, key) {
    if (key in js_gameVars && key !== "username" && key !== "token") {
      js_gameVars[key] = typeof js_gameVars[key] === "number" ? Number(value) : value;
    }
  });
})();
`;
}

/** As server lists write it. Over the network its name is its address: other machines have no name that leads here. */
export const firstServer = ({ page, socketPort, version }: Places): unknown[] => [
    isLocal(page) ? '一区' : page.hostname,
    1,
    2,
    socketPort - 8000,
    1,
    version,
];

/** The operator's server list: two servers, the second in maintenance. */
export function serverList(places: Places): object {
    const { page, socketPort, version } = places;
    const first = firstServer(places);
    return {
        servers: [first, ['二区', 2, 4, socketPort - 8000, 2, version]],
        refer: first,
        domain: isLocal(page) ? 'game.localhost' : '',
        resver: `?v=${version}`,
        uitemplate: '',
        tasktemplate: 't1',
        fubentemplate: 'f1',
        edition: '',
        defaultCheck: '1',
        isshow: 0,
        Agreement: '用户协议',
        Privacy: '隐私政策',
        Childrenprivacy: '',
        Thirdparty: '',
        agetips: { nExt7: '', next8: '' },
        noticeurl: `${page.origin}/notice.txt`,
        cancellation: { show: '0' },
        splash_show: { show: '0', cdn_url: '', image: '' },
        cancelaccount: { show: '0' },
        personal: { show: '1' },
        good: { show: '0' },
        huawei: { show: '0' },
        vipkefu: {
            strVIntroduce: '专属客服一对一服务：<br>优先处理问题，节日礼遇，新内容抢先体验。',
            tips: '服务时间：每日9时至21时',
            reminder: '请勿向任何人透露账号与密码',
            chargeVValue: 1000,
            strVRewards: '6#500&3003#5&2003#100',
        },
    };
}
