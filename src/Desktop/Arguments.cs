namespace Tarvo.Desktop;

/// <summary>What the player typed after the program's name.</summary>
sealed record Arguments(Uri? Server, bool Log)
{
    public const string Help = """
        Usage: ./play [--server URL] [--log]

          --server URL  play on this game server; without it the game starts its own on this machine
          --log         show the developers' messages
        """;

    /// <summary>None when something wasn't understood.</summary>
    public static Arguments? Read(string[] args)
    {
        var read = new Arguments(null, false);
        for (var i = 0; i < args.Length; i++)
        {
            switch (args[i])
            {
                case "--log":
                    read = read with { Log = true };
                    break;
                case "--server" when i + 1 < args.Length && Mirel.Engine.Device.IsWebAddress(args[i + 1]):
                    read = read with { Server = new Uri(args[++i]) };
                    break;
                default:
                    return null;
            }
        }
        return read;
    }
}
