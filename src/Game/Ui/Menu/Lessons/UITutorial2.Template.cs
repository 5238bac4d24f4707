using Game.Gameplay.Scene;
using Game.Kit;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Ui.Menu;

public sealed partial class UITutorial2
{
    private const int Order = GamePlayScene.StartOrder + 1;

    public static void Start()
    {
        GamePlayScene.Built -= AddTo;
        GamePlayScene.Built += AddTo;
    }

    private static void AddTo(GamePlaySceneController scene)
    {
        if (!IsPhased) return;
        var canvas = new Node(nameof(UITutorial2), scene.Node).Add<Canvas>(static it => it.Order = Order);
        canvas.Node.AddBox("Coach").Fill().With<UITutorial2>(coach =>
        {
            coach.engine = scene.coreGamePlay;
            coach.Lay(coach.Box());
            if (Flow is { skipTutorial: true }) scene.coreGamePlay.OnGameSetUp += () => scene.Node.FindBelow("SongTitle")?.IsOn = false;
            else coach.DisableSkipButton();
        });
    }

    protected override void Enabled()
    {
        engine.OnGameFirstStart += DisableSkipButton;
        engine.OnContinueGame += TapWhenDie;
        engine.OnGameEndRound += OnGameEndRound;
        engine.OnTileHit_PointerDown += OnTileHit;
    }

    protected override void Disabled()
    {
        engine.OnGameFirstStart -= DisableSkipButton;
        engine.OnContinueGame -= TapWhenDie;
        engine.OnGameEndRound -= OnGameEndRound;
        engine.OnTileHit_PointerDown -= OnTileHit;
    }

    private void Lay(Box page)
    {
        mask = page.AddBox("Band");
        var dim = page.AddBox("Dim").Fill();
        dim.With<Spotlight>(it => (it.Target, it.Colour, it.Margin, it.IsTarget) = (mask, Palette.Night.WithAlpha(Darkness), 0, false));
        image = dim.With<Group>();
        mask.Node.IsOn = image.Node.IsOn = false;
        var words = LessonCard.AddWordPanel(page, "Words", 330, 150);
        bgTxt = words.With<Group>();
        text = words.AddBox("Text").Fill(40, 20, 40, 20).AddWords("", TypeScale.Title.Centred());
        bgTxt.Node.IsOn = false;
        buttonSkip = page.AddPart<ActionButton>("Skip").Show("Coach.Skip", sign: "next").OnClick(SkipButton_OnClick).Wide(420).At(Anchor.Middle, 0, 560);
    }
}
