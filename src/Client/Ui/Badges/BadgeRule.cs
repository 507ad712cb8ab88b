using Tarvo.Model;

namespace Tarvo.Presenter;

/// <summary>The streams that update a type of badge, and the action that chooses its mark.</summary>
public sealed record BadgeRule(Func<BadgeModels, Observable<Unit>[]> Sources, Action<BadgeCase> Show);
