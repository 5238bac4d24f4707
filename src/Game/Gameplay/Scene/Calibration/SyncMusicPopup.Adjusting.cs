using System.Globalization;
using Game.Config;
using Stage.Device;
using Stage.Frame;

namespace Game.Gameplay.Scene;

// The value is set by hand.
public sealed partial class SyncMusicPopup
{
    /// <summary>How long minus or plus has been held.</summary>
    public float counter;
    public bool dcrPress, icrPress;

    public void OnScrollbarChange(float value)
    {
        currentValue = MapToCurValue(value);
        ShowTime();
    }

    public void ButtonDecrease_OnClick() => SetValue(currentValue - stepValue);

    public void ButtonIncrease_OnClick() => SetValue(currentValue + stepValue);

    public void OnDcrDown()
    {
        if (icrPress) return;
        ButtonDecrease_OnClick();
        dcrPress = true;
    }

    public void OnDcrUp() => (dcrPress, counter) = (false, 0);

    public void OnIcrDown()
    {
        if (dcrPress) return;
        ButtonIncrease_OnClick();
        icrPress = true;
    }

    public void OnIcrUp() => (icrPress, counter) = (false, 0);

    public void ButtonReset_OnClick()
    {
        if (Headphones.ArePlugged) SetValue(defaultValueHeadset = GameConsts.HEADSET_SYNC_VAL);
        else SetValue(defaultValueNormal = GameConsts.NORMAL_SYNC_VAL);
    }

    public float MapToScrollValue() => Math.Clamp((currentValue - minValue) / (maxValue - minValue), 0, 1);

    public float MapToCurValue(float value) => Clamp(minValue + (maxValue - minValue) * value);

    protected override void FixedUpdate()
    {
        if (!dcrPress && !icrPress) return;
        if (counter <= HOLD_TIME) counter += Time.FixedDelta;
        else if (dcrPress) ButtonDecrease_OnClick();
        else ButtonIncrease_OnClick();
    }

    private void SetValue(float value)
    {
        currentValue = Clamp(value);
        UpdateSyncLine();
    }

    private void UpdateSyncLine()
    {
        scrollbar.SetQuietly(MapToScrollValue());
        ShowTime();
    }

    private void ShowTime() => syncTimeTxt.Text = currentValue.ToString("0.000", CultureInfo.InvariantCulture);

    private float Clamp(float value) => Math.Clamp(value, minValue, maxValue);
}
