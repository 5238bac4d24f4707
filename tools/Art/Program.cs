using Stage.Drawing;

// Draws all art of some folders onto one picture, as the game draws it, to be looked at as a whole:
// dotnet run --project tools/Art -- sheet.png tiles fx
if (args.Length == 0)
{
    Console.Error.WriteLine("Say where the sheet goes, and which folders of the art it shows (none for all of them).");
    return 1;
}

const int columns = 10, cell = 150, gap = 16, caption = 24;
var names = (args.Length > 1 ? args[1..] : [""])
    .SelectMany(folder => Directory.EnumerateFiles(Path.Combine(Art.Folder, folder), "*.svg", SearchOption.AllDirectories))
    .Select(file => Path.GetRelativePath(Art.Folder, file)[..^4].Replace('\\', '/'))
    .Order(StringComparer.Ordinal).ToArray();

var rows = (names.Length + columns - 1) / columns;
using var sheet = new PictureTarget(gap + columns * (cell + gap), gap + rows * (cell + caption + gap));
var painter = sheet.Begin(Tint.Parse("#232a52"));
for (var i = 0; i < names.Length; i++)
{
    var sprite = Art.Sprite(names[i]);
    var size = sprite.Size * Math.Min(1, cell / Math.Max(sprite.Size.X, sprite.Size.Y));
    float x = gap + i % columns * (cell + gap), y = sheet.Height - (i / columns + 1) * (cell + caption + gap) + caption;
    painter.Sprite(sprite, new Rect(x + (cell - size.X) / 2, y + (cell - size.Y) / 2, size.X, size.Y), Tint.White);

    using var name = new TextLayout { Text = names[i], Style = new TextStyle { Size = 14, SmallestSize = 8, Wrap = false } };
    name.Area = new(cell, caption);
    painter.Text(name, new Rect(x, y - caption, cell, caption), Tint.White);
}
sheet.End();
File.WriteAllBytes(args[0], sheet.Sprite.Picture.EncodePng());
return 0;
