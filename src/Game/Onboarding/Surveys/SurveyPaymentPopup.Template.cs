using Game.App;
using Game.Kit;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Onboarding;

// A page: the question, its options below each other, and a field for the player's own words.
public sealed partial class SurveyPaymentPopup
{
    private const int LongestText = 500;

    private readonly List<Row> toggles = [];
    private readonly HashSet<string> chosen = [];
    private Dialog card = null!;
    private Label pageTxt = null!;
    private Box optionGroup = null!;
    private Row other = null!;
    private EntryField input = null!;
    private ActionButton buttonBack = null!, main = null!;
    private bool isOther;

    private bool IsFree => Question.choiceType == CHOICE_TEXT;

    private string[] Options => IsFree ? [] : Question.options.Split(SEPERATOR, StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);

    private string Chosen => string.Join(SEPERATOR3, Options.Where(chosen.Contains));

    private string Text => IsFree || isOther ? input.Text : "";

    private bool CanSend => Question.optional || chosen.Count > 0 || Text.Length > 0;

    [Template(InfoPrefabs.path + nameof(SurveyPaymentPopup))]
    private static void Build(Node node) => node.Add<SurveyPaymentPopup>(popup =>
    {
        popup.card = Dialog.Build(node, "", popup.OnClose);
        var content = popup.card.Content;
        popup.optionGroup = content.AddStack(Space.BetweenRows, "Options");
        popup.other = content.AddPart<Row>("Other").OnClick(popup.OnChangeOtherToggle, hasArrow: false);
        popup.input = content.AddPart<EntryField>().Show("Survey.Write", LongestText);
        popup.input.Node.Get<TextField>()!.Changed += _ => popup.ShowWhetherReady();
        var count = content.AddBox("Page");
        count.Height = 44;
        popup.pageTxt = count.AddLine("", TypeScale.Small.Centred(), Palette.QuietText);
        popup.buttonBack = popup.card.Answer("Survey.Back", popup.OnBackClick, name: "Back");
        popup.main = popup.card.Answer(LOC_NEXT, popup.OnSend, ButtonLook.Primary, "Send");
    });

    private void ShowPage()
    {
        var isIntro = pageIdx < 0;
        card.Say(isIntro ? config.intro : Question.content, config.title);
        pageTxt.Say(Words.Plain($"{pageIdx + 1}/{questions.Count}"));
        pageTxt.Node.IsOn = !isIntro && questions.Count > 1;
        buttonBack.Node.IsOn = pageIdx > 0;
        main.Show(isIntro ? LOC_BEGIN : pageIdx + 1 < questions.Count ? LOC_NEXT : LOC_SEND, ButtonLook.Primary);

        var before = isIntro ? null : answers.Of(pageIdx);
        chosen.Clear();
        if (!isIntro && before is { } kept) chosen.UnionWith(kept.Chosen.Split(SEPERATOR3).Intersect(Options));
        input.Text = before?.Text ?? "";
        isOther = !isIntro && !IsFree && input.Text.Length > 0;
        ShowOptions(isIntro ? [] : Options);
        ShowWhetherReady();
    }

    private void ShowOptions(string[] options)
    {
        while (toggles.Count < options.Length)
        {
            var index = toggles.Count;
            toggles.Add(optionGroup.AddPart<Row>("Option" + index).OnClick(() => OnChangeToggle(Options[index]), hasArrow: false));
        }
        for (var i = 0; i < toggles.Count; i++)
        {
            toggles[i].Node.IsOn = i < options.Length;
            if (i < options.Length) Show(toggles[i], options[i], chosen.Contains(options[i]));
        }
        optionGroup.Node.IsOn = options.Length > 0;
        other.Node.IsOn = options.Length > 0 && Question.otherAnswer;
        Show(other, "Survey.Other", isOther);
        input.Node.IsOn = pageIdx >= 0 && (IsFree || isOther);

        static void Show(Row row, string words, bool isOn) => row.Show(words, isOn ? "check" : null, isChosen: isOn);
    }

    private void OnChangeToggle(string option)
    {
        if (!chosen.Remove(option))
        {
            if (Question.choiceType == CHOICE_ONE)
            {
                isOther = false;
                chosen.Clear();
            }
            chosen.Add(option);
        }
        ShowOptions(Options);
        ShowWhetherReady();
    }

    private void OnChangeOtherToggle()
    {
        isOther = !isOther;
        if (isOther && Question.choiceType == CHOICE_ONE) chosen.Clear();
        ShowOptions(Options);
        ShowWhetherReady();
    }

    private void ShowWhetherReady() => main.Button.Interactable = pageIdx < 0 || CanSend;
}
