namespace Tarvo.Server.Calls;

/// <summary>Endpoints other than the game's API: files, web pages, sockets. The server finds them like an <see cref="IApi"/>.</summary>
public interface IEndpoints
{
    void Map(IEndpointRouteBuilder endpoints);
}
