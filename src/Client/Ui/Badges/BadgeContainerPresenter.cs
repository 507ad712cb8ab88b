using System.Numerics;
using static Tarvo.Presenter.BadgePresenter;

namespace Tarvo.Presenter;

/// <summary>The place of a badge in content without access to the game's models. The content's presenter creates the badge.</summary>
public sealed class BadgeContainerPresenter : Component
{
    public BadgePresenter? BadgePresenter { get; private set; }
    public BadgeType BadgeType { get; init; }
    public string CommandCode { get; private set; } = "";
    public string SimpleTextFormat { get; init; } = "";
    public Vector2 AnchorMin { get; init; } = new(.5f);
    public Vector2 AnchorMax { get; init; } = new(.5f);
    public Vector2 Pivot { get; init; } = new(.5f);

    /// <param name="commandCode">Used if the place has no code of its own.</param>
    public BadgePresenter CreateBadge(string commandCode = "")
    {
        BadgePresenter = new BadgePresenter { SimpleTextFormat = SimpleTextFormat };
        var place = BadgePresenter.Place;
        (place.AnchorMin, place.AnchorMax, place.Pivot) = (AnchorMin, AnchorMax, Pivot);
        this.Put(BadgePresenter);
        BadgePresenter.Initialize(BadgeType, CommandCode.Length > 0 ? CommandCode : commandCode);
        return BadgePresenter;
    }

    public void UpdateBadge(string commandCode)
    {
        CommandCode = commandCode;
        BadgePresenter?.Initialize(commandCode);
    }
}
