/*
 * A new log entry starts at QUEUE because that is zero.
 */
namespace Game.App;

public enum R2_LogStatus
{
    QUEUE = 0,
    START = 1,
    COMPLETE = 2,
    ERROR = 3,
}
