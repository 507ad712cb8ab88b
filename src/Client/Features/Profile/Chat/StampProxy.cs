/*
 * Fetches the stamp list as JSON and returns it without its wrapper.
 */
namespace Tarvo.Model;

public sealed class StampProxy(BaseModel caller) : BaseProxy(caller)
{
    public async Task<IReadOnlyList<StampDTO>> Get() => (await GetJson<StampDTOs>("/api/v2/stamps").OrThrow()).Stamps;
}
