namespace Tarvo.Server.Api;

/// <summary>A request before it is known who sends it.</summary>
/// <param name="Moment">The moment for which the call counts: of work that is told late, the end of its day.</param>
public sealed record Visit(HttpRequest Request, Parameters Parameters, string Token, DateTimeOffset Moment)
{
    /// <summary>The present.</summary>
    public DateTimeOffset ArrivedAt { get; } = Moment;
}
