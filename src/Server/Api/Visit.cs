namespace Tarvo.Server.Api;

/// <summary>A request before it is known who sends it.</summary>
public sealed record Visit(HttpRequest Request, Parameters Parameters, string Token, DateTimeOffset Now);
