namespace Stage.Drawing;

/// <summary>How thick letters are drawn.</summary>
public enum FontWeight
{
    Thin,
    Light,
    Regular,
    Medium,
    SemiBold,
    Bold,
}
