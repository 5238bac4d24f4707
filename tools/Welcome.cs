// Paints the picture that the window shows first, assets/art/brand/welcome.webp, from the stage's drawings and the wordmark.
// Run it after those have changed: dotnet run tools/Welcome.cs
#:project ../src/Stage/Stage.csproj
#:property OutputPath=bin/Welcome/
#:property PublishAot=false

using System.Numerics;
using SkiaSharp;
using Stage.Drawing;

using var display = Display.InMemory(Letterbox.PhoneWidth, Letterbox.PhoneHeight);
var painter = display.Begin();
var whole = new Rect(0, 0, Letterbox.PhoneWidth, Letterbox.PhoneHeight);
painter.Sprite(Art.Sprite("stage/night"), whole, Tint.White);
// The blend stays set until it is changed. Stars and auroras add their light to the night, and the
// land has to wait for Normal to cover them.
painter.Blend = Blend.Additive;
Lay("stage/stars", 540, 1270, 1080, 1300, Tint.White.WithAlpha(0.8f));
Lay("stage/aurora-2", 640, 1420, 1400, 1040, Tint.FromRgb(0x3FC4FF).WithAlpha(0.35f));
Lay("stage/aurora-1", 500, 1450, 1400, 1040, Tint.FromRgb(0x8C7BFF).WithAlpha(0.6f));
painter.Blend = Blend.Normal;
Lay("stage/night-land", 540, 994, 1200, 560, Tint.White);
Lay("stage/shade", 540, 960, 1080, 1920, Tint.FromRgb(0x0A0D3A));
var name = Art.Sprite("brand/wordmark");
Lay(name.Name, 540, 1180, name.Size.X, name.Size.Y, Tint.White);
// The drawing is ended before Capture reads it.
display.End();

// PNG loses nothing, so only the WebP step at quality 88 costs detail.
using var picture = SKImage.FromEncodedData(display.Capture().EncodePng());
using var packed = picture.Encode(SKEncodedImageFormat.Webp, 88);
File.WriteAllBytes(Path.Combine(Art.Folder, "brand", "welcome.webp"), packed.ToArray());

// The point is the middle of the drawing: "stage/shade" at 540, 960 spans 0 to 1080 and 0 to 1920.
// The land, 1200 wide, reaches 60 past both sides.
void Lay(string art, float x, float y, float width, float height, Tint colour) =>
    painter.Sprite(Art.Sprite(art), Rect.Around(new Vector2(x, y), new Vector2(width, height)), colour);
