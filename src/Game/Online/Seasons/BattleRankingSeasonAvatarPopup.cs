/*
 * Shows the avatars that the player has won in rows, with the profile's own picture first, and a
 * large preview above them. OnSet builds the cells; a tap goes through Choose, which changes only
 * the field chosen and repaints through Show. The player's record changes in Save alone, which
 * also tells the other screens and the ranking service.
 */
using Game.Analytics;
using Game.App;
using Game.Config;
using Game.Kit;
using Game.Profile;
using Game.Social;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Online;

/// <summary>Lets the player choose how they look in battles: as in their profile, or with an avatar that a season gave.</summary>
public sealed class BattleRankingSeasonAvatarPopup : SVView
{
    private const int Columns = 4;

    /// <summary>The profile's own picture, which is stored as none.</summary>
    private const string Own = "";

    private readonly List<(AvatarSelectItem Cell, string Id)> cells = [];
    private Dialog dialog = null!;
    private Portrait avatar = null!;
    private string chosen = "";

    /// <param name="data">The avatars that the player has won.</param>
    public override void OnSet(object? data)
    {
        // Other data leaves the popup as it was.
        if (data is not List<string> won) return;
        dialog.Say(default);
        // The parent of a cell is its row, so the whole line goes and not just the cell.
        foreach (var (cell, _) in cells) cell.Node.Parent!.Destroy();
        cells.Clear();
        // A stored avatar that is not among those won falls back to the profile's picture, and
        // Save would then store that.
        chosen = won.Contains(APIRankingController.Avatar) ? APIRankingController.Avatar : Own;
        // Six avatars won make seven entries with the own picture: a row of four and a row of
        // three.
        foreach (var line in won.Prepend(Own).Chunk(Columns))
        {
            var row = dialog.Content.AddBox("Line");
            row.Height = 188;
            for (var i = 0; i < line.Length; i++)
            {
                // The click handler needs a copy for each cell: i is shared by the whole loop and
                // would be past the end of the line by the time of a tap.
                var id = line[i];
                var cell = row.AddPart<AvatarSelectItem>();
                cell.Box.Place(Anchor.TopLeft, i * 193, 0, 172, 188);
                cell.OnClick += _ => Choose(id);
                cells.Add((cell, id));
                if (id != Own && AvatarNotification.IsNew(id)) cell.Box.ShowBadge(null);
            }
        }
        Show();
        // Has to follow the loop, which asks IsNew for the badges.
        AvatarNotification.MarkAllSeen();
    }

    public override void OnClose()
    {
        // Logs the choice on the screen, stored or not; the count includes the profile's own
        // picture.
        AnalyticsHelper.Instance.LogAvatarChangeClosed(cells.Count, chosen == Own ? "fb" : chosen.ToLowerInvariant());
        base.OnClose();
    }

    private void Choose(string id)
    {
        if (id == chosen) return;
        chosen = id;
        Show();
    }

    private void Show()
    {
        avatar.Show(ArtOf(chosen)).WearOwn();
        foreach (var (cell, id) in cells) cell.Show(id, UnlockType.Free, id == chosen, ArtOf(id));
    }

    private void Save()
    {
        if (chosen != APIRankingController.Avatar)
        {
            // The record is changed before the message goes out, so that listeners who read it
            // find the new avatar.
            APIRankingController.SetAvatar(chosen);
            PlayerDataService.Instance.ForceSave(true);
            MessageBus.Annouce(MessageBusType.SetUserAvatar);
            APIRankingController.Instance.UpdateProfileFull(PlayerDataService.Instance.GetPlayerData().Level, GeoLocationManager.GetCountryCode(), chosen, APIRankingController.Frame, null);
        }
        OnClose();
    }

    private static string ArtOf(string id) => APIRankingController.GetUrlAvatar(id == Own ? PlayerDataService.Instance.GetPlayerData().AvatarId : id);

    [Template(InfoPrefabs.path + nameof(Scenes.BattleRankingSeasonAvatarPopup))]
    private static void Build(Node node) => node.Add<BattleRankingSeasonAvatarPopup>(popup =>
    {
        popup.dialog = Dialog.Build(node, "Season.Avatar", popup.OnKeyBack);
        var head = popup.dialog.Content.AddBox("Head");
        head.Height = 260;
        popup.avatar = head.AddPart<Portrait>().Wide(232).At(Anchor.Middle, 0, 0);
        popup.dialog.Answer("Profile.Avatar.Take", popup.Save, ButtonLook.Primary);
    });
}
