/*
 * Drives the player functions of a running server over HTTP: scores and boards, accounts and
 * passphrases, saves, playlists, linked sign-ins and friends. ServerTest gives each test its own
 * server and folder; a test then makes players with Create and hands their tokens to Score, Board
 * or Call. Functions answer with a code in the body, where 0 means done, while playlist files
 * answer with the HTTP status alone. Restart replaces the server under the same test, which
 * separates what is stored from what was only in memory.
 */
using System.Net.Http.Json;
using System.Text.Json;

namespace Server.Tests;

public sealed class PlayerServicesTests : ServerTest
{
    private static CancellationToken Stop => TestContext.Current.CancellationToken;

    [Fact]
    public async Task Players_see_each_others_best_and_a_restart_loses_nothing()
    {
        var (anna, ben) = (await Create("Anna"), await Create("Ben"));
        (await Score(anna, 500)).ShouldBe(0);
        (await Score(ben, 700)).ShouldBe(0);
        (await Score(ben, 300)).ShouldBe(0);

        // The new server can know the scores only from the folder, and Anna's token from before
        // must still open her board.
        await Restart();

        var board = await Board(anna);
        // The board also holds computer players, marked by the country "cpu". Without them Ben
        // must appear once with 700, as his later 300 doesn't lower his best.
        var people = board.GetProperty("data").EnumerateArray().Where(static row => row.GetProperty("country").GetString() != "cpu").ToList();
        people.Select(static row => (row.GetProperty("facebook_name").GetString(), row.GetProperty("score").GetInt32())).ShouldBe([("Ben", 700), ("Anna", 500)]);
        // The second row is Anna, who asked, so its rank must be the one that the board gives as
        // her own.
        people[1].GetProperty("rank").GetInt32().ShouldBe(board.GetProperty("index_me").GetInt32());
    }

    [Theory, InlineData(true), InlineData(false)]
    public async Task A_damaged_database_makes_way_for_a_new_one_and_is_kept(bool isCut)
    {
        // A folder apart from the one in which the running server has its files, so the damage is
        // done to a database that is not in use.
        var folder = Directory.CreateDirectory(Path.Combine(Folder, "another")).FullName;
        var file = Path.Combine(folder, "players.db");
        new Store(folder).Run($"CREATE TABLE scores (song, score)");
        // The pool keeps connections open after they are closed in code. Emptying it lets go of
        // the file before it is read and overwritten.
        Microsoft.Data.Sqlite.SqliteConnection.ClearAllPools();
        var bytes = File.ReadAllBytes(file);
        // Two kinds of damage: half a file still begins with a proper SQLite header but lacks its
        // later bytes, while a reversed one has no header at its start.
        File.WriteAllBytes(file, isCut ? bytes[..(bytes.Length / 2)] : [.. bytes.Reverse()]);

        // The damaged file must not stop the server from starting, and the new database must take
        // a score at once.
        await Restart(folder);
        (await Score(await Create("Anna"), 500)).ShouldBe(0);
        // The old file must still be there, set aside under a new name, and only once.
        Directory.GetFiles(folder, "players.db.unreadable-*").ShouldHaveSingleItem();
    }

    /// <summary>
    /// The arguments are song, score, multiplier, star and crown. The rows ask for a million
    /// points, a multiplier of 5000 or 0, three stars for 10 points, nine stars, song 4711, a score
    /// below zero, and three crowns for 10 points.
    /// </summary>
    [Theory]
    // Ode to Joy has 144 tiles.
    [InlineData(1, 1_000_000, 1, 3), InlineData(1, 900, 5000, 3), InlineData(1, 900, 0, 3), InlineData(1, 10, 1, 3), InlineData(1, 900, 1, 9), InlineData(4711, 10, 1, 0), InlineData(1, -5, 1, 0), InlineData(1, 10, 1, 0, 3)]
    public async Task What_no_chart_can_give_is_refused(int song, int score, int multiplier, int star, int crown = 0) =>
        (await Score(await Create("Cheat"), score, song, multiplier, star, crown)).ShouldBe(403);

    [Fact]
    public async Task A_player_alone_meets_the_same_computer_players_on_every_server()
    {
        // Nobody has scored yet, so the board is filled with computer players alone.
        var board = (await Board("")).GetProperty("data");
        board.GetArrayLength().ShouldBeInRange(8, 40);
        board.EnumerateArray().ShouldAllBe(static row => row.GetProperty("country").GetString() == "cpu");

        // The second server starts on a new folder. The same raw text, order included, shows that
        // the computer players come neither from stored data nor from chance at the start.
        await Restart(Path.Combine(Folder, "another"));
        (await Board("")).GetProperty("data").GetRawText().ShouldBe(board.GetRawText());
    }

    [Fact]
    public async Task The_songs_of_the_week_are_ranked_and_know_their_place_of_last_week()
    {
        var chart = (await Call("GetSongChartRanking", new { })).Result;
        // This server runs on the system clock, so the Monday must come out right on whatever day
        // the test is run.
        DateTime.Parse(chart.GetProperty("last_time").GetString()!).DayOfWeek.ShouldBe(DayOfWeek.Monday);
        var songs = chart.GetProperty("data").EnumerateArray().ToList();
        songs.ConvertAll(static song => song.GetProperty("rank").GetInt32()).ShouldBe(Enumerable.Range(1, 20));
        songs.ConvertAll(static song => song.GetProperty("point").GetInt64()).ShouldBeInOrder(SortDirection.Descending);
        // A previous place may be 21, one past the twenty ranks of the chart.
        songs.ShouldAllBe(static song => song.GetProperty("previous").GetInt32() >= 1 && song.GetProperty("previous").GetInt32() <= 21);
        // Without this, a server that merely copied rank into previous would pass the check above.
        songs.ShouldContain(static song => song.GetProperty("previous").GetInt32() != song.GetProperty("rank").GetInt32());
    }

    [Fact]
    public async Task An_account_opens_elsewhere_only_with_its_passphrase()
    {
        // Names are compared without regard to case: "ANNA" collides with "Anna", and further down
        // "anna" opens her account.
        var token = await Create("Anna");
        (await Call("CreateAccount", new { name = "ANNA" })).Error.ShouldContain("duplicate key");
        (await Call("OpenAccount", new { name = "Anna", passphrase = "" })).Code.ShouldNotBe(0);

        var shared = await Call("ShareAccount", new { passphrase = "correct horse" }, token);
        (await Score(token, 500)).ShouldBe(401, "the ticket from before the passphrase is void");
        // The same id in both answers shows that this opens the shared account rather than making
        // another.
        var opened = await Call("OpenAccount", new { name = "anna", passphrase = "correct horse" });
        opened.Result.GetProperty("id").GetString().ShouldBe(shared.Result.GetProperty("id").GetString());

        // Five wrong passphrases for one name are each answered with 403. After them even the
        // right one is turned away, so a guesser can't learn that it was right.
        for (var i = 0; i < 5; i++) (await Call("OpenAccount", new { name = "Anna", passphrase = "wrong" + i })).Code.ShouldBe(403);
        (await Call("OpenAccount", new { name = "Anna", passphrase = "correct horse" })).Error.ShouldContain("Too many");
        // The passphrase must not stand in readable form in any file that lies directly in the
        // server's folder.
        foreach (var file in Directory.GetFiles(Folder)) File.ReadAllText(file).ShouldNotContain("correct horse");
    }

    [Fact]
    public async Task Whoever_tries_name_after_name_is_stopped_too()
    {
        await Call("ShareAccount", new { passphrase = "correct horse" }, await Create("Anna"));
        // Each name is tried once, so no single name reaches its limit of five. What adds up is
        // the thirty failures from one machine, and they stop the next try although its passphrase
        // is right.
        for (var i = 0; i < 30; i++) (await Call("OpenAccount", new { name = "name" + i, passphrase = "correct horse" })).Error.ShouldNotContain("Too many");
        (await Call("OpenAccount", new { name = "Anna", passphrase = "correct horse" })).Error.ShouldContain("Too many");
    }

    [Fact]
    public async Task No_made_up_name_keeps_others_from_signing_in()
    {
        // The name tried below is spelled like the key under which an address is counted. If names
        // and addresses shared their counts, it would lock out this whole machine. Anna getting in
        // also shows that 31 tries at one name don't use up the thirty that a machine has.
        await Call("ShareAccount", new { passphrase = "correct horse" }, await Create("Anna"));
        // As this machine's address is counted.
        for (var i = 0; i < 31; i++) await Call("OpenAccount", new { name = " 7F000001", passphrase = "wrong" });
        (await Call("OpenAccount", new { name = "Anna", passphrase = "correct horse" })).Code.ShouldBe(0);
    }

    [Fact]
    public async Task A_save_gives_way_only_to_one_that_was_made_from_it()
    {
        // The laptop may send version 1 again while 2 is stored, because the stored save is its
        // own, and it gets 3. The tower sends 1 and then 2 while 3 is stored and is refused both
        // times; only when it sends 3 is its save taken, as version 4.
        var token = await Create("Anna");
        (await Save("Login", 1, "laptop", 10)).ShouldBe((1, 1));
        (await Save("UpdateUserData", 1, "laptop", 20)).ShouldBe((1, 2));
        // The answer was lost.
        (await Save("UpdateUserData", 1, "laptop", 30)).ShouldBe((1, 3));
        // A new machine, and one that slept through the last change.
        (await Save("Login", 1, "tower", 0)).ShouldBe((2, 3));
        (await Save("UpdateUserData", 2, "tower", 0)).ShouldBe((2, 3));
        (await Save("UpdateUserData", 3, "tower", 40)).ShouldBe((1, 4));

        // Returns the result code and the version now stored: (1, 4) means taken and kept as
        // version 4, (2, 3) means refused because version 3 stands.
        async Task<(int, int)> Save(string function, int version, string machine, int coin)
        {
            var profile = JsonSerializer.Serialize(new { index_update = version, device_id = machine, device_sync_name = machine, coin, facebook_id = "somebody else" });
            var reply = (await Call(function, new { user_data_raw = profile, quest = "{}" }, token)).Result;
            return (reply.GetProperty("result_code").GetInt32(), reply.GetProperty("data").GetProperty("index_update").GetInt32());
        }
    }

    [Fact]
    public async Task A_shared_playlist_is_there_for_all_and_changes_only_by_whoever_shared_it()
    {
        var (anna, ben) = (await Create("Anna"), await Create("Ben"));
        (await Put("playlists/abc.json", "first", anna)).ShouldBe(204);
        (await Put("playlists/abc.json", "second", anna)).ShouldBe(204);
        (await Put("playlists/abc.json", "mine", ben)).ShouldBe(403);
        (await Put("playlists/abd.json", "mine", "")).ShouldBe(401);
        (await Put("playlists/..%2F..%2Fplayers.db", "mine", ben)).ShouldBe(400);
        (await Client.GetStringAsync(Server.Address + "files/playlists/abc.json", Stop)).ShouldBe("second");
        // Logs are not for other players.
        (await Put("remoteGmtool/device.json", "log", anna)).ShouldBe(204);
        (await Client.GetAsync(Server.Address + "files/remoteGmtool/device.json", Stop)).StatusCode.ShouldBe(System.Net.HttpStatusCode.NotFound);

        // The name goes into the address as it is, so %2F reaches the server still encoded, and a
        // name that climbs out of the folder can be tested. The status is returned as a number for
        // the caller to compare.
        async Task<int> Put(string name, string text, string token)
        {
            using var request = new HttpRequestMessage(HttpMethod.Put, Server.Address + "files/" + name) { Content = new StringContent(text) };
            request.Headers.Add("X-Account-Token", token);
            using var reply = await Client.SendAsync(request, Stop);
            return (int)reply.StatusCode;
        }
    }

    [Fact]
    public async Task A_sign_in_of_another_service_belongs_to_one_player()
    {
        var (anna, ben) = (await Create("Anna"), await Create("Ben"));
        // The sign-in is JSON text inside the JSON parameters. One and the same is sent without a
        // token, twice by Anna and then by Ben: repeating it does no harm, but a second player
        // can't take it over.
        var account = new { account_info = """{"type":"platform","account_id":"77","name":"Anna K."}""" };
        (await Call("LinkAccount", account)).Code.ShouldBe(401);
        (await Call("LinkAccount", account, anna)).Code.ShouldBe(0);
        (await Call("LinkAccount", account, anna)).Code.ShouldBe(0);
        (await Call("LinkAccount", account, ben)).Code.ShouldBe(403);
        // Ben asks, and is told the name of the player who holds the sign-in, "Anna", not the
        // "Anna K." that came with it.
        var known = (await Call("CheckLinkedAccount2", new { account_type = "platform", account_id = "77" }, ben)).Result.GetProperty("data");
        known.EnumerateArray().Single().GetProperty("name").GetString().ShouldBe("Anna");
    }

    [Fact]
    public async Task Results_from_before_the_account_count_as_far_as_their_charts_allow()
    {
        var token = await Create("Anna");
        // Everybody begins with the lesson, and its stars count in the game.
        const string lesson = "twinkle-twinkle-tutorial";
        // Two results are good, one has an impossible score and one is not even an object. The
        // login must still succeed, keeping the good ones and passing over the others.
        var profile = JsonSerializer.Serialize(new { new_song_data = new Dictionary<string, object>
        {
            ["1"] = new { score = 500, star = 3 }, ["2"] = new { score = 9_999_999 }, ["x"] = 5, [lesson] = new { score = 300, star = 3 },
        } });
        (await Call("Login", new { user_data_raw = profile }, token)).Code.ShouldBe(0);
        // Called without parameters only to learn the id of Anna's account, which the next
        // question needs.
        var id = (await Call("ChangeAccount", new { }, token)).Result.GetProperty("id").GetString()!;
        var shown = (await Call("QueryLevelRankFriendsInParse", new { friends_id = new[] { id } })).Result.GetProperty("data").GetProperty(id);
        shown.GetProperty("new_rank").EnumerateObject().Select(static song => (song.Name, song.Value.GetProperty("scoreMult").GetInt32())).ShouldBe([("1", 500), (lesson, 300)], ignoreOrder: true);
        // Three stars for song 1 and three for the lesson; the refused results add nothing.
        shown.GetProperty("totalStar").GetInt32().ShouldBe(6);
    }

    [Fact]
    public async Task Friends_and_countries_have_rankings_of_their_own()
    {
        var (anna, ben) = (await Create("Anna", "de"), await Create("Ben", "fr"));
        await Score(anna, 500, star: 2);
        await Score(ben, 700, star: 1);
        (await Call("AddFriend", new { name = "nobody" }, anna)).Code.ShouldBe(403);
        (await Call("AddFriend", new { name = "ben" }, anna)).Code.ShouldBe(0);
        // Only Anna has added a friend, yet Ben finds her in his list: a friendship holds in both
        // directions.
        var friend = (await Call("MyFriends", new { }, ben)).Result.GetProperty("data")[0];
        friend.GetProperty("name").GetString().ShouldBe("Anna");
        var results = (await Call("QueryLevelRankFriendsInParse", new { friends_id = new[] { friend.GetProperty("id").GetString() } }, ben)).Result.GetProperty("data");
        results.EnumerateObject().Single().Value.GetProperty("new_rank").GetProperty("1").GetProperty("scoreMult").GetInt32().ShouldBe(500);

        (await Region("de", "star_crown")).ShouldBe(["Anna"]);
        (await Region("global", "score_star")).ShouldContain("Ben");
        (await Client.GetAsync(Server.Address + "spin-off/leaderboards?key=leaderboard:x:global:highest:else")).IsSuccessStatusCode.ShouldBeFalse();

        // Scope and metric are parts of the key, the scope being a country or "global". The names
        // come back in the order of the ranking.
        async Task<string[]> Region(string scope, string metric) =>
            [.. (await Client.GetFromJsonAsync<JsonElement>($"{Server.Address}spin-off/leaderboards?key=leaderboard:x:{scope}:highest:{metric}"))
                .GetProperty("body").EnumerateArray().Select(static row => row.GetProperty("name").GetString()!)];
    }

    [Fact]
    public async Task Nobody_scores_without_a_ticket()
    {
        (await Score("", 500)).ShouldBe(401);
        (await Score("99999999999.41.00", 500)).ShouldBe(401);
        // The first text is broken JSON, the second names one key twice. The ticket is good in
        // both cases, so the 400 is about the profile.
        foreach (var nonsense in (string[])["[", """{"coin":1,"coin":2}"""]) (await Call("Login", new { user_data_raw = nonsense }, await Create(""))).Code.ShouldBe(400);
    }

    /// <summary>
    /// Fails right here if the account is refused, because the answer then has no token to read.
    /// </summary>
    private async Task<string> Create(string name, string country = "") => (await Call("CreateAccount", new { name, country })).Result.GetProperty("token").GetString()!;

    /// <summary>
    /// The profile claims to be somebody else, yet the boards show the player whose token was sent.
    /// The code is returned unchecked, as some tests expect a refusal.
    /// </summary>
    private async Task<int> Score(string token, int score, int song = 1, int multiplier = 1, int star = 1, int crown = 0) =>
        (await Call("SongScoreUpdate", new { song_id = song, multiplier, star, crown, profile = JsonSerializer.Serialize(new { score, level = 3, facebook_id = "somebody else" }) }, token)).Code;

    /// <summary>
    /// Asks for song 1 at multiplier 1, the defaults of Score, so a result sent with those defaults
    /// shows up here.
    /// </summary>
    private async Task<JsonElement> Board(string token) => (await Call("GetSongLeadMult", new { song_id = 1, multiplier = 1 }, token)).Result;
}
