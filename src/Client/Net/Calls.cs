namespace Tarvo.Model;

static class Calls
{
    /// <summary>Returns whether the call succeeded. If it didn't, the player has already been told why.</summary>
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
