using System.Text.Json;
using Stage.Storage;

namespace Game.LiveOps;

/// <summary>A festive time: songs get its looks, and the menu its songs.</summary>
public sealed class Party
{
    private const string ActiveKey = "party_active_";

    public string partyID = "", conditionBegin = "";
    public DateTime startAt, endAt;
    public List<BaseFeature> features = [];

    /// <summary>The file that it was read from.</summary>
    public string Json { get; private set; } = "";

    /// <summary>Its features are in place in this run.</summary>
    public bool IsApplied { get; private set; }

    /// <summary>It began and did not end yet, in this run or an earlier one.</summary>
    public bool IsActivated => Preferences.GetInt(ActiveKey + partyID) == 1;

    /// <summary>It has never begun on this device.</summary>
    public bool IsNew => !Preferences.Has(ActiveKey + partyID);

    /// <returns>None, with the reason in the log, for a file that makes no party.</returns>
    public static Party? ParseFromJSON(string json)
    {
        try
        {
            if (JsonMapper.Read<Party>(json) is not { partyID.Length: > 0 } party) throw new JsonException("It has no partyID");
            foreach (var feature in party.features)
            {
                if (feature is SOTDFeature songs) songs.start = party.startAt;
                else if (feature is AlbumPromoFeature card) (card.startAt, card.endAt, card.PartyId) = (party.startAt, party.endAt, party.partyID);
            }
            party.Json = json;
            return party;
        }
        catch (Exception e) when (e is JsonException or NotSupportedException)
        {
            LogV2.LogError($"Error parsing party: {e.Message} Json: {json}");
            return null;
        }
    }

    /// <summary>Whether it has to begin or end at this time. One that went on in an earlier run begins again without its condition.</summary>
    public PartyStep StepAt(DateTime now)
    {
        if (!IsInTime(now)) return IsApplied || IsActivated ? PartyStep.End : PartyStep.None;
        return !IsApplied && (IsActivated || IsMet) ? PartyStep.Begin : PartyStep.None;
    }

    /// <summary>Whether a player who has never seen it would see it begin at this time.</summary>
    public bool CheckCondition(DateTime now) => IsInTime(now) && IsMet;

    private bool IsMet => string.IsNullOrWhiteSpace(conditionBegin) || LocalCondition.Read(conditionBegin) >= 1;

    private bool IsInTime(DateTime now) => now >= startAt && now < endAt;

    internal void Mark(bool isActive)
    {
        IsApplied = isActive;
        Preferences.SetInt(ActiveKey + partyID, isActive ? 1 : 0);
    }
}
