using Tarvo.Model;

namespace Tarvo.Presenter;

/// <summary>What a type of badge listens to, and how it finds its mark.</summary>
public sealed record BadgeRule(Func<BadgeModels, Observable<Unit>[]> Sources, Action<BadgeCase> Show);
