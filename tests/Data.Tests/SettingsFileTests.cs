/*
 * Writes faulty settings to a temporary file and checks that SharedSettings.Load names both the
 * file and the place of the mistake.
 */
namespace Tarvo.Data.Tests;

public sealed class SettingsFileTests : IDisposable
{
    readonly string _file = Path.GetTempFileName();

    public void Dispose() => File.Delete(_file);

    /// <summary>
    /// The first text breaks off and fails as JSON; the other two are complete JSON with a value
    /// that Load refuses.
    /// </summary>
    [Theory]
    [InlineData("""{ "Cipher": { "Key": "CEDt@" """, "LineNumber")]
    [InlineData("""{ "MiniGame": { "HistoryKeyStart": "first" } }""", "MiniGame.HistoryKeyStart")]
    [InlineData("""{ "Cipher": { "Key": "abc" } }""", "Cipher:Key")]
    public void A_mistake_in_the_settings_is_named_with_its_file(string text, string place)
    {
        File.WriteAllText(_file, text);

        var error = Assert.Throws<InvalidDataException>(() => SharedSettings.Load(_file));

        Assert.Contains(_file, error.Message);
        Assert.Contains(place, error.Message);
    }
}
