using Mirel.Engine;

namespace Tarvo.Client.Tests;

static class SavedPictures
{
    /// <summary>Saves what is on the screen as NAME.png in the folder that PICTURES names. Without that variable it does nothing.</summary>
    public static void Save(this HeadlessGame game, string name)
    {
        if (Environment.GetEnvironmentVariable("PICTURES") is { Length: > 0 } folder)
            game.SavePicture(Path.Combine(folder, name + ".png"));
    }
}
