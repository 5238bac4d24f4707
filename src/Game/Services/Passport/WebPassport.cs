namespace Game.Services;

/// <summary>The passport service at an address.</summary>
public sealed class WebPassport(string address) : IPassportService
{
    private readonly string url = address.TrimEnd('/') + "/api/v2/passport/";

    public void Ask(string operation, string json, Action<ResponseData> onAnswer) =>
        GDKUtils.StartKitRoutine(WebRequestHelper.Post(url + operation, json, onAnswer));
}
