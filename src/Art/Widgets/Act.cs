namespace Tarvo.Art;

/// <summary>What a button does decides how it looks: one Primary a screen.</summary>
public enum Act
{
    Primary,
    Secondary,
    Quiet,
    Gold,
    Danger,
    Off,
}
