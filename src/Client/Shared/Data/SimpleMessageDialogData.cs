using System.Numerics;
using Mirel.MVRP.Data;

namespace Tarvo.Data;

/// <summary>A message with up to five buttons. Screens keep such records ready and find them by their unique name.</summary>
public sealed class SimpleMessageDialogData : DialogData
{
    public string DataUniqueName { get; init; } = "";

    /// <summary>The message with its placeholders, from which the message shown is made.</summary>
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

    /// <summary>Lets the opener close the dialog; the dialog takes the source over and clears it here.</summary>
    public Observable<Unit>? CloseByOutSide { get; set; }

    /// <summary>The message with a name in the place of its placeholder. One that the player gave may hold tags.</summary>
    public SimpleMessageDialogData About(string placeholder, string? name)
    {
        MessageText = OriginMessage.Replace(placeholder, name?.WithoutTags() ?? "", StringComparison.Ordinal);
        return this;
    }
}
