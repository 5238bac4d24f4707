using System.Numerics;
using Game.App;
using Game.Kit;
using Stage.Drawing;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Cosmetics;

/// <summary>The chosen place with the chosen tiles on it, as they will be in a song.</summary>
public sealed class LookPreview : Part
{
    /// <summary>Where the line lies, in pixels from the bottom of the field.</summary>
    internal const float Line = 480;

    private const float Height = 652, BelowTitle = 12, Zoom = 1000f / 1080;

    /// <summary>The height of the field that is at the foot of the picture: the line, or what there is to see of the place.</summary>
    private const float AtLine = 330, AtPlace = 740;

    /// <summary>The previews that are on their way.</summary>
    private readonly HashSet<string> unfinished = [];

    private Box field = null!;
    private PreviewThemeShop place = null!;
    private PreviewTileShop tiles = null!;
    private Spinner loading = null!;
    private ConfigCosmeticsNames shown;

    protected internal override Vector2 NaturalSize => new(1000, Height);

    protected internal override void Lay()
    {
        var frame = Box.AddBox("Frame").Fill(0, 0, 0, BelowTitle);
        frame.With<Mask>(static mask => mask.Radius = Palette.Radius);
        frame.AddBox("Ground").Fill().AddArt("ui/card");
        field = frame.AddBox("Field").PlaceMiddle(Anchor.Bottom, 0, HeightOf(AtLine), StageView.Width, StageView.Height);
        field.Node.LocalScale = new Vector2(Zoom);
        place = PreviewThemeShop.Build(field.AddBox("Place").Fill());
        field.AddBox("Line").PlaceMiddle(Anchor.Bottom, 0, Line, Art.Sprite("lanes/perfect-line").Size.X * 100, 40).AddArt("lanes/perfect-line");
        tiles = PreviewTileShop.Build(field.AddBox("Tiles").Fill());
        loading = Box.AddPart<Spinner>();
        loading.Node.IsOn = false;
    }

    /// <summary>Turns to the tiles on the line, or to the place behind them.</summary>
    public void LookAt(bool tilesFirst)
    {
        var (from, to) = (field.Position, new Vector2(field.Position.X, HeightOf(tilesFirst ? AtLine : AtPlace)));
        Tween.Stop(field);
        if (IsLive) Tween.Number(0, 1, 0.5f, part => field.Position = Vector2.Lerp(from, to, part), field).Ease(Ease.InOutCubic).RealTime();
        else field.Position = to;
    }

    private static float HeightOf(float foot) => (StageView.Height / 2f - foot) * Zoom;

    internal static float MiddleOf(int lane) => 50 + 245 * (lane + 0.5f);

    /// <summary>Loads and shows both, each only when it is another one than before.</summary>
    public void Show(string theme, string tileSet)
    {
        var before = shown;
        shown = new ConfigCosmeticsNames(theme, tileSet);
        if (theme.Length > 0 && theme != before.Theme) Load("preview/themes/" + theme, () => shown.Theme == theme, ShowTheme);
        if (tileSet.Length > 0 && tileSet != before.TileSet) Load("preview/tilesets/" + tileSet, () => shown.TileSet == tileSet, ShowTiles);
    }

    /// <summary>Begins again with what was not finished when it went out of sight.</summary>
    protected override void Enabled()
    {
        if (unfinished.Count == 0) return;
        unfinished.Clear();
        var (theme, tileSet) = shown;
        shown = default;
        Show(theme, tileSet);
    }

    /// <param name="isWanted">Whether nothing else was chosen since.</param>
    private void Load(string preview, Func<bool> isWanted, Action<string, AssetBundle?, Action> show)
    {
        unfinished.Add(preview);
        loading.Node.IsOn = true;
        Resources2.Load_AssetBundle<string>(preview, text =>
        {
            var look = JsonMapper.ReadOr(text, static () => new PreviewData()).look;
            if (look == CosmeticController.ID_BG_DEFAULT) Finish(null);
            else Resources2.Load_AssetBundle<AssetBundle>(look, Finish, Fail);

            void Finish(AssetBundle? files)
            {
                try
                {
                    if (!IsLive) return;
                    if (isWanted()) show(look, files, End);
                    else End();
                }
                catch (Exception exception) when (exception is InvalidDataException or System.Text.Json.JsonException)
                {
                    Fail(exception.Message);
                }
            }
        }, Fail);

        void Fail(string reason)
        {
            LogV2.LogWarning($"{preview}: {reason}");
            End();
        }

        void End()
        {
            unfinished.Remove(preview);
            if (!IsDestroyed) loading.Node.IsOn = unfinished.Count > 0;
        }
    }

    private void ShowTheme(string look, AssetBundle? files, Action end)
    {
        var art = files == null ? null : new LookArt(look, files);
        Run(Steps(art == null ? LakeMood.All[0] : BundleLook.ReadMoods(art, art.Read<SceneData>("scene.json"))[0]));

        System.Collections.IEnumerator Steps(StageMood mood)
        {
            var painting = place.Show(mood);
            while (painting.MoveNext()) yield return painting.Current;
            end();
        }
    }

    private void ShowTiles(string look, AssetBundle? files, Action end)
    {
        var set = files == null ? null : new DrawnTileSet(new LookArt(look, files));
        tiles.Show(set, set?.Light ?? Palette.Aqua);
        end();
    }

    private readonly record struct ConfigCosmeticsNames(string Theme, string TileSet);
}
