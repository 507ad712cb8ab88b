namespace Tarvo.Server.Api;

/// <summary>What isn't a call of the game's API: files, web pages, sockets. Found like an <see cref="IApi"/>.</summary>
public interface IEndpoints
{
    void Map(IEndpointRouteBuilder endpoints);
}
