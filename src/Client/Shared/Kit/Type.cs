using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.Kit;

/// <summary>
/// All text styles of the screens. Texts shrink to fit their box. At the smallest readable size they end in "…" or, with <c>Folds</c>, take
/// two lines. Styles with <c>Wrap</c> break into lines first. For the runtime's type of the same name, write <c>System.Type</c>.
/// </summary>
public static class Type
{
    /// <summary>The smallest font size.</summary>
    const float Least = 20;

    static readonly TextStyle _onPaper = new()
    {
        Color = Palette.Plum,
        Shrink = true,
        Least = Least,
    };
    static readonly TextStyle _onPicture = new()
    {
        Color = SKColors.White,
        RimColor = Palette.Night,
        Shrink = true,
        Least = Least,
    };

    /// <summary>The name of a screen, on its desk or picture.</summary>
    public static readonly TextStyle Screen = _onPicture with { Size = 44, Swell = .02f, Align = TextAlign.MiddleLeft };

    /// <summary>The title on a panel's label.</summary>
    public static readonly TextStyle Title = _onPaper with { Size = 38, Swell = .02f, Color = SKColors.White };

    /// <summary>The question or message of a dialog.</summary>
    public static readonly TextStyle Question = _onPaper with { Size = 36, Swell = .02f, Wrap = true, LineSpacing = 20 };

    /// <summary>Longer texts on paper.</summary>
    public static readonly TextStyle Body = _onPaper with { Size = 30, Wrap = true, LineSpacing = 20 };

    /// <summary>Headings and names.</summary>
    public static readonly TextStyle Heading = _onPaper with { Size = 30 };

    public static readonly TextStyle Number = _onPaper with { Size = 30 };

    /// <summary>Numbers and words beside something larger.</summary>
    public static readonly TextStyle Small = _onPaper with { Size = 26 };

    /// <summary>The label of a value beside it.</summary>
    public static readonly TextStyle Caption = Small with { Color = Palette.Quiet };

    /// <summary>What the player mustn't overlook, such as a limit or a shortage.</summary>
    public static readonly TextStyle Warning = Small with { Color = Palette.CoralDeep, Wrap = true };

    /// <summary>The description of an item or a skill, in a few lines.</summary>
    public static readonly TextStyle Description = Small with { Wrap = true, LineSpacing = 12, Align = TextAlign.TopLeft };

    /// <summary>The one number that a panel is about.</summary>
    public static readonly TextStyle GreatNumber = _onPaper with { Size = 60, Swell = .02f };

    /// <summary>Explanatory notes.</summary>
    public static readonly TextStyle Note = _onPaper with { Size = 22, Color = Palette.Quiet };

    /// <summary>Texts on a picture or desk.</summary>
    public static readonly TextStyle OnPicture = _onPicture with { Size = 26 };

    /// <summary>A level or a count on a dark label at the foot of an icon; see <see cref="Ui.AtFoot"/>.</summary>
    public static readonly TextStyle Tag = _onPaper with { Size = 22, Color = SKColors.White, Plate = Palette.Night };

    /// <summary>Large words and numbers on a picture.</summary>
    public static readonly TextStyle Great = _onPicture with { Size = 52, RimWidth = .26f, Swell = .02f };
}
