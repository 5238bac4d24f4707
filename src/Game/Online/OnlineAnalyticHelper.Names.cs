namespace Game.Online;

// What the reports are called.
public sealed partial class OnlineAnalyticHelper
{
    public const string ONLINEMODE_CLICK = "onlinemode_click", PREF_ONLINEMODE_CLICK = "onlinemode_click_counter",
        ONLINEMODE_TYPEMODE_CLICK = "onlinemode_typemode_click",
        ONLINEMODE_QM_SEARCHINGPLAYER = "onlinemode_qm_searchingplayer", ONLINEMODE_CM_SEARCHINGPLAYER = "onlinemode_cm_searchingplayer",
        ONLINEMODE_QM_LOADINGSONG = "onlinemode_qm_loadingsong", ONLINEMODE_CM_LOADINGSONG = "onlinemode_cm_loadingsong",
        ONLINEMODE_SONGSTART = "onlinemode_songstart", ONLINEMODE_SONGEND = "onlinemode_songend",
        PREF_ONLINEMODE_SONGSTART_COUNTER = "pref_onlinemode_songstart_counter",
        ONLINEMODE_QM_BUYSONG = "onlinemode_qm_buysong", ONLINEMODE_CM_BUYSONG = "onlinemode_cm_buysong",
        ONLINEMODE_REPLAY = "onlinemode_replay", ONLINEMODE_EXIT = "onlinemode_exit",
        ONLINEMODE_CM_CREATEROOM_CLICK = "onlinemode_cm_createroom_click", ONLINEMODE_CM_CREATEROOM = "onlinemode_cm_createroom",
        ONLINEMODE_CM_JOINROOM_CLICK = "onlinemode_cm_joinroom_click", ONLINEMODE_CM_JOINROOM = "onlinemode_cm_joinroom",
        ONLINEMODE_ERROR = "onlinemode_error", ONLINEMODE_SERVER_DISCONNECT = "onlinemode_server_disconnect",
        ONLINEMODE_UNKNOWN_ERROR = "onlinemode_unknown_error", ONLINEMODE_CHANGE_SCENE = "onlinemode_change_scene",
        ONLINEMODE_WAITING_TIME = "onlinemode_waiting_time", ONLINEMODE_SERVER_KICK = "onlinemode_server_kick";

    public const string TYPEMODE = "typemode", QUICKMATCH = "quickmatch", CUSTOMMATCH = "custommatch", REASON = "reason", TIME = "time";

    public const string BATTLERANKING_INFO_CLICK = "battleranking_info_click", BATTLERANKING_INFO_CLOSE = "battleranking_info_close",
        BATTLERANKING_SEASON_ENDED_POPUP_SHOW = "battleranking_season_ended_popup_show",
        BATTLERANKING_SEASON_ENDED_REWARD_OPEN = "battleranking_season_ended_reward_open",
        BATTLERANKING_SEASON_ENDED_REWARD_CLAIM = "battleranking_season_ended_reward_claim",
        BATTLERANKING_PROMO_POPUP_SHOW = "battleranking_promo_popup_show", BATTLERANKING_PROMO_POPUP_CLICK = "battleranking_promo_popup_click";
}
