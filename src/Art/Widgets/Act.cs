namespace Tarvo.Art;

/// <summary>The purpose of a button, which determines its look. A screen has one Primary.</summary>
public enum Act
{
    Primary,
    Secondary,
    Quiet,
    Gold,
    Danger,
    Off,
}
