namespace Server.Battles;

/// <summary>What a player asks for.</summary>
internal enum Request
{
    Login = 1, RoomList = 2, KickOut = 4, ChooseSong = 5, AutoPlay = 6, CreateRoom = 7, JoinRoom = 8, LeaveRoom = 9, Chat = 10, SyncScore = 11,
    Move2GamePlay = 12, Ready2Play = 13, JoinQuickMatch = 14, PlayerMiss = 15, FetchRoom = 17, UpdateProfile = 18, ResetSong = 19, ReportUser = 20, Emoticon = 21,
}

/// <summary>How a request ended.</summary>
internal enum Outcome { Unknown = 0, Ok = 1, RoomNotThere = 3, RoomPlaying = 4, RoomFull = 5, WrongPassword = 6, LoginFailed = 7 }

/// <summary>What the server tells by itself.</summary>
internal enum Push
{
    RoomInfo = 1, Chat = 2, Kicked = 3, Move2GamePlay = 4, ChangedMode = 5, Song = 6, SyncStatus = 7, ReadyToPlay = 8, Places = 9, ErrorToPlay = 10,
    Finish = 11, ResetSong = 13, Reported = 14, Emoticon = 15,
}

internal enum RoomStatus { Open = 1, WaitSync = 2, Running = 3, Finish = 4 }

internal enum SeatStatus { Wait = 0, Running = 1, Lost = 2, Gone = 3 }

internal enum KickReason { OwnerKicked = 1, TooLateReady = 2, RoomClosed = 3, NoScore = 4 }
