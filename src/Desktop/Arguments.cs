/*
 * Turns the command line into one immutable record, or into null when a word can't be used. Read
 * starts from the defaults and copies the record with one property changed for each option it
 * recognises, so a repeated option keeps its last value. A bad value fails its case's condition
 * and ends in the default case, just like an unknown word.
 */
using Mirel.Engine;
using Tarvo.Model;

namespace Tarvo.Desktop;

/// <summary>The command-line arguments.</summary>
sealed record Arguments(Uri? Server = null, bool Log = false, DrawingMode? Drawing = null, string? Link = null, bool RegisterLinks = false)
{
    public const string Help = $"""
        Usage: ./play [--server URL] [--draw opengl|software] [--log] [--links | LINK]

          --server URL  play on this game server, such as http://pc:5080; without it on this machine's own
          --draw HOW    draw with OpenGL or in software; without it the game chooses
          --log         show the developers' messages
          --links       let browsers hand the game's links to this program from now on, and end
          LINK          hand a link that begins with {QUILLONCallbackReceiver.Scheme} to the game that is running, and end
        """;

    /// <summary>Returns null if an argument is invalid.</summary>
    public static Arguments? Read(string[] args)
    {
        var read = new Arguments();
        for (var i = 0; i < args.Length; i++)
        {
            // Null after the last word, so a trailing "--draw" matches no case and makes Read
            // return null.
            var value = args.ElementAtOrDefault(i + 1);
            switch (args[i])
            {
                case "--log":
                    read = read with { Log = true };
                    break;
                case "--links":
                    read = read with { RegisterLinks = true };
                    break;
                case "--server" when Device.IsWebAddress(value):
                    read = read with { Server = new Uri(args[++i]) };
                    break;
                // The value must be in lower case, although the parsing ignores case. Advancing i
                // keeps the value from being read as an option itself.
                case "--draw" when value is "opengl" or "software":
                    read = read with { Drawing = Enum.Parse<DrawingMode>(args[++i], ignoreCase: true) };
                    break;
                // Options before the link are kept.
                case var link when link.StartsWith(QUILLONCallbackReceiver.Scheme, StringComparison.Ordinal):
                    // Anything after the link comes from a web page, and mustn't be taken for options.
                    return read with { Link = link };
                default:
                    return null;
            }
        }
        return read;
    }
}
