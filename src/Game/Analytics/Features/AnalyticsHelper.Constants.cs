namespace Game.Analytics;

// Names that screens hand to their events.
public partial class AnalyticsHelper
{
    /// <summary>Where the player signs in, looks at rankings or opens the shop.</summary>
    public static class DORO_EVENT_LOCATION
    {
        public const string PROFILE = "profile";
        public const string SETTING = "setting";
        public const string RESULT = "result";
        public const string BATTLE = "battle";
        public const string HOME = "home";
        public const string BATTLE_RESULT = "battle_result";
        public const string LDB = "ldb";
        public const string MESSAGE_POPUP = "message_popup";
        public const string SONG_CARD = "song_card";
        public const string RCMD_RESULT = "rcmd_result";
    }

    /// <summary>The events of the player's own music.</summary>
    public static class UploadLocalContent
    {
        public const string UPLOAD_CLICK = "UploadLocalContent_upload_click";
        public const string PERMISSION_CONFIRM = "UploadLocalContent_permission_confirm";
        public const string PERMISSION_CLOSE = "UploadLocalContent_permission_close";
        public const string POPUPIMPORT_SHOW = "UploadLocalContent_popupimport_show";
        public const string POPUPIMPORT_YES = "UploadLocalContent_popupimport_yes";
        public const string POPUPIMPORT_NO = "UploadLocalContent_popupimport_no";
        public const string IMPORT_SUCCESS = "UploadLocalContent_import_success";
        public const string IMPORT_FAIL = "UploadLocalContent_import_fail";
    }
}
