using Game.Analytics;
using Game.App;
using Game.Config;
using Game.Kit;
using Stage.Nodes;
using Stage.Storage;

namespace Game.Ui.Menu;

/// <summary>Offers the languages that the game has texts in; a choice takes effect at once.</summary>
public sealed class ChooseLanguagePopUp : SVView
{
    private const string ChosenKey = "cache_language";

    private readonly List<ChooseLanguageItemView> listLanguage = [];
    private Page page = null!;

    public void ClosePopUp()
    {
        OnClose();
        AnalyticsHelper.Instance.LogNormal("language_setting_close");
    }

    public override void OnKeyBack() => ClosePopUp();

    protected override void Enabled()
    {
        base.Enabled();
        this.Hear(MessageBusType.LanguageChanged, OnChosen);
        ShowLanguages();
    }

    [Template(InfoPrefabs.path + nameof(Scenes.ChooseLanguagePopUp))]
    private static void Build(Node node) => node.Add<ChooseLanguagePopUp>(view => view.page = Page.Build(node, "Settings.Language", view.ClosePopUp));

    /// <summary>A language without texts would change nothing, so it is not offered.</summary>
    private void ShowLanguages()
    {
        var offered = ConfigManager.Instance.configs?.localizeConfig ?? [];
        LogV2.Log("languages " + offered.Count);
        var shown = 0;
        foreach (var entry in offered)
        {
            if (entry.Split('#') is not [var name, var flag, ..] || !Localization.Languages.Contains(name)) continue;
            if (shown == listLanguage.Count) listLanguage.Add(page.Content.AddPart<ChooseLanguageItemView>(name));
            listLanguage[shown++].InitUI(Localization.Language, name, flag);
        }
    }

    private void OnChosen(Message message)
    {
        if (message.data is not string chosen) return;
        foreach (var row in listLanguage) row.Refesh(chosen);
        Preferences.SetText(ChosenKey, chosen);
        Preferences.FlushAside();
        OnClose();
        if (chosen.Length > 0)
            AnalyticsHelper.Instance.LogEventWithAccummulatedUpdate("language_setting_choose", new() { ["language"] = chosen.ToLowerInvariant() });
    }
}
