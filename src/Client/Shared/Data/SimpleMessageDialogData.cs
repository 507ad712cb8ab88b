using System.Numerics;
using Mirel.MVRP.Data;

namespace Tarvo.Data;

/// <summary>A message with up to five buttons. Screens define them in advance and look them up by their unique name.</summary>
public sealed class SimpleMessageDialogData : DialogData
{
    public string DataUniqueName { get; init; } = "";

    /// <summary>The message template, with its placeholders.</summary>
    public string OriginMessage { get; set; } = "";

    public string OkButtonLabel { get; set; } = "OK";
    public Sprite? OkButtonAsset { get; set; }
    public TextStyle? OkButtonMaterial { get; set; }

    public string YesButtonLabel { get; set; } = "はい";
    public Sprite? YesButtonAsset { get; set; }
    public TextStyle? YesButtonMaterial { get; set; }

    /// <summary>Whether "yes" can't be undone; its button warns of it.</summary>
    public bool IsYesFinal { get; init; }

    public string NoButtonLabel { get; set; } = "いいえ";
    public Sprite? NoButtonAsset { get; set; }
    public TextStyle? NoButtonMaterial { get; set; }

    public string DecButtonLabel { get; set; } = "決定";
    public Sprite? DecButtonAsset { get; set; }
    public TextStyle? DecButtonMaterial { get; set; }

    public string CncButtonLabel { get; set; } = "やめる";
    public Sprite? CncButtonAsset { get; set; }
    public TextStyle? CncButtonMaterial { get; set; }

    public Vector2 DialogSize { get; set; } = new(1272, 720);
    public Vector2 MessageAreaSizeOffsetMin { get; set; } = new(100, 0);
    public Vector2 MessageAreaSizeOffsetMax { get; set; } = new(-100, 0);
    public Vector2 MessageAreaAnchoredPos { get; set; }
    public TextAlign AlignmentType { get; set; } = TextAlign.Centered;
    public HorizontalLayoutGroupData ButtonsLayoutData { get; set; } = new();

    /// <summary>Lets the caller close the dialog. The dialog takes the stream over and sets this to null.</summary>
    public Observable<Unit>? CloseByOutSide { get; set; }

    /// <summary>Replaces the message's placeholder with a name. Removes tags from it, since the player may have chosen it.</summary>
    public SimpleMessageDialogData About(string placeholder, string? name)
    {
        MessageText = OriginMessage.Replace(placeholder, name?.WithoutTags() ?? "", StringComparison.Ordinal);
        return this;
    }
}
