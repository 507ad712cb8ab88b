namespace Tarvo.Model;

static class Calls
{
    /// <summary>Whether the server took the call. If it didn't, the player has been told why already.</summary>
    public static async Task<bool> Succeeds(this Task call)
    {
        try
        {
            await call;
            return true;
        }
        catch (ConnectionErrorException)
        {
            return false;
        }
    }
}
