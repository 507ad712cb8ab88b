namespace Tarvo.Presenter;

/// <summary>Something that a journey may bring.</summary>
public sealed record JourneyFind(ItemMaster Item, int Amount, bool IsFeatured);
