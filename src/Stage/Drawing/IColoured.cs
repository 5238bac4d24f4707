namespace Stage.Drawing;

/// <summary>Something drawn in a colour that can fade and change.</summary>
public interface IColoured
{
    Tint Colour { get; set; }
}
