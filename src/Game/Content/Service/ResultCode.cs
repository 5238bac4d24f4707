namespace Game.Content;

/// <summary>What became of an operation of the content client: below 2000 it went well, from 3000 on the service refused.</summary>
public enum ResultCode
{
    Success = 1000,
    UnknownError = 2000,
    ExceptionFlow = 2001,
    InvalidAccessKey = 2002,
    DownloadFailure = 2003,
    TaskIsCanceled = 2004,
    TaskIsFaulted = 2005,
    InvalidUrl = 2006,
    DownloadTimeOut = 2007,
    DownloadFullDisk = 2008,
    DownloadSharingViolation = 2009,
    DownloadFileAlreadyExist = 2010,
    LicenseOfflineRestriction = 3001,
    ContentNotFound = 3002,
    HttpResponseError = 3003,
    HttpIsUnauthorized = 3004,
    NullResponseData = 3005,
    SongNotFound = 3006,
    ServerUnknownError = 3007,
}
