/*
 * Shows the requests of MMM as a list of rows, where a click on a row calls the method paired with
 * its name. Answers appear in the log, not on the page.
 */
using Game.App;
using Game.Kit;
using Stage.Nodes;

namespace Game.DevTools;

/// <summary>The buttons of <see cref="MMM"/>, one a request. Stands in the list of screens.</summary>
public sealed class BattleServerTester : SVView
{
    [Template(InfoPrefabs.path + nameof(BattleServerTester))]
    private static void Build(Node node) => node.Add<BattleServerTester>(view =>
    {
        // All rows share this one instance, so what it keeps, such as the score, carries over from
        // one click to the next.
        var test = node.Add<MMM>();
        (string Name, Action Send)[] requests =
        [
            ("Connect", test.ConnectSS), ("Log in", test.Loginqq), ("List the rooms", test.GetRoomList), ("Create a room", test.CreateRoom), ("Join room 1", test.JoinRoom),
            ("Chat", test.Chatt), ("Choose a song", test.ChooseSong), ("Start by itself", test.ChangeAutoMode), ("Remove a player", test.KickOutMMM), ("Start the match", test.Move2GamePlaysss),
            ("Ready to play", test.Ready2PlayM), ("Score", test.SyncScore), ("Lose", test.PlayerDied), ("Leave the room", test.LeaveRoom), ("Quick match", test.JoinQuick), ("Disconnect", test.ClosetSS),
        ];
        var page = Page.Build(node, Words.Plain("Battle server"), view.OnClose);
        // Row i takes its name and its click from the same pair, so a new request needs only a new
        // entry in the array.
        page.List.Kind = PartBoxes.Rows<Row>((row, i) => row.Show(Words.Plain(requests[i].Name)).OnClick(requests[i].Send));
        page.List.Count = requests.Length;
    });
}
