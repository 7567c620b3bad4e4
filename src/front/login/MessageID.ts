/** What the front and the phone app call each other for. */
export const MessageID = {
    ReqLogin: 'ReqLogin',
    ResLogin: 'ResLogin',
    ReqGetVersion: 'ReqGetVersion',
    ResVersionUpdate: 'ResVersionUpdate',
    ResVersionFinish: 'ResVersionFinish',
    Req_dataReport: 'Req_dataReport',
    Req_deleteAccount: 'Req_deleteAccount',
    ResLoginOut: 'ResLoginOut',
} as const;
