/*
 * Swaps a card's background by style id and fills its corner picture from the web. Both can be
 * answered late, so each request carries the value it was made for, and an answer counts only
 * while that value is still the present one.
 */
using System.Numerics;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Game.App;

/// <summary>Gives a song card its background and the small picture in its corner.</summary>
public sealed class BGStyleLoader : Component
{
    private const float sizeYCorner = 27;

    private string _id = "";
    private string _cornerId = "";
    private Sprite? ownSprite;

    public Image? img { get; set; }

    public Image? imgCorner { get; set; }

    public string id
    {
        get => _id;
        set
        {
            // With no id yet, the image still holds its own sprite, which is kept here and put
            // back before another style is applied.
            if (_id.Length == 0)
                ownSprite = (img ??= Node.GetOrAdd<Image>()).Sprite;
            else if (value != _id)
                img!.Sprite = ownSprite;
            _id = value;
            SongCard_BGStyle.Api?.ApplyStyle(img!, value, () => _id == value);
        }
    }

    /// <summary>The address of the picture in the corner; empty for none.</summary>
    public string idCorner
    {
        get => _cornerId;
        set
        {
            _cornerId = value;
            if (value.Length == 0)
                HideCorner();
            else
                SongCard_BGStyle.ShowFromWeb(value, sprite => ShowCorner(value, sprite));
        }
    }

    protected override void Disabled() => HideCorner();

    private void ShowCorner(string address, Sprite sprite)
    {
        // Drops a picture that comes after the address changed or the image is gone.
        if (_cornerId != address || !imgCorner.IsAlive())
            return;
        imgCorner.Sprite = sprite;
        imgCorner.UseOwnSize();
        // Scales by height, so a sprite 54 high gets 0.5 and shows 27 high.
        imgCorner.Node.LocalScale = new Vector2(sizeYCorner / sprite.Size.Y);
        imgCorner.Node.IsOn = true;
    }

    private void HideCorner()
    {
        if (imgCorner.IsAlive())
            imgCorner.Node.IsOn = false;
    }
}
