using Mirel.MVRP.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Share;

namespace Tarvo.Data;

public sealed class EmblemDialogData : DialogData
{
    public string CurrentCode { get; set; } = "";
    public string NextCode { get; set; } = "";
    public int CurrentPoint { get; set; }
}

public sealed class HomePopupControlDialogData : DialogData
{
    public bool IsAfterShowHomePopup { get; set; }
}

public sealed class HomePopupDialogData : DialogData
{
    public required HomePopupDTO HomePopupDTO { get; set; }
}

public sealed class ProfileDialogData : DialogData
{
    public bool IsMyProfile { get; set; }
}

/// <summary>Carries the account to another device, or takes one over.</summary>
public sealed class LinkageModalDialogData : DialogData
{
    public bool IsInherit { get; set; }
    public string Url { get; set; } = "";
}

public sealed class SupportModalDialogData : DialogData
{
    public bool IsInherit { get; set; }
    public string Url { get; set; } = "";
}

/// <summary>Pages that explain something new, in the order in which they were added.</summary>
public sealed class TipsDialogData : DialogData
{
    readonly List<TipsEnum.TIPS_KIND> _notOpenedTipsKinds = [];

    public IReadOnlyList<TipsEnum.TIPS_KIND> NotOpenedTipsKinds => _notOpenedTipsKinds;
    public string KindCode { get; set; } = "";

    /// <summary>Adds one kind.</summary>
    public TipsEnum.TIPS_KIND TipsKind
    {
        set => _notOpenedTipsKinds.Add(value);
    }
}

/// <summary>The tutorial guides the player through the name; deciding takes what happens afterwards.</summary>
public sealed class TutorialNameEditDialogData : DialogData
{
    public Action<Action>? OnDecideAction { get; set; }
    public Action? OnEditingAction { get; set; }
    public Action? OnEndEditAction { get; set; }
    public Action? OnNameErrorAction { get; set; }
}

public sealed class WebViewDialogData : DialogData
{
    public string Title { get; set; } = "";
    public string Url { get; set; } = "";

    /// <summary>The address is complete; otherwise it belongs to the host of news and help.</summary>
    public bool IsFullPath { get; set; }

    /// <summary>What the page can ask the game to do.</summary>
    public IReadOnlyDictionary<string, Action> CallbackActions { get; set; } = new Dictionary<string, Action>();
}

/// <summary>What a web view reports.</summary>
public sealed class WebViewActionData
{
    public Action? CloseCallback { get; set; }
    public Action? ErrorCallback { get; set; }

    /// <summary>The page is there.</summary>
    public Action? ShownCallback { get; set; }

    /// <summary>Takes the address of the page that starts to load.</summary>
    public Action<string>? StartedCallback { get; set; }

    /// <summary>Takes the path of a message and its arguments.</summary>
    public Action<string, IReadOnlyDictionary<string, string>>? MessageCallback { get; set; }
}
