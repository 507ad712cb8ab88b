/*
 * Turns the command line into the settings of one run. Read takes the folder first, then applies
 * the options from left to right, each as a changed copy of the record, so the last value of a
 * repeated option wins. An unknown option or an unreadable value gives null, for which the program
 * prints Help. Options left out keep their property's initial value.
 */
using System.Globalization;

namespace Tarvo.Wander;

/// <summary>The options on the command line.</summary>
sealed record Plan(string Folder)
{
    /// <summary>
    /// The defaults in brackets repeat the initial values below, and must change with them.
    /// </summary>
    public const string Help = """
        Plays the game at random, without a window, from the title on, with the real server and its real bundles.

        dotnet run -c Release --project tools/Wander -- FOLDER [options]

          --seed N       of the taps and of the server's lots (1)
          --seconds N    how long, in real time (120)
          --veteran      begin with all chapters won and plenty of everything, not with the tutorial
          --date TIME    when it begins in Japan, as 2031-05-14T03:30, or 2031-05-14 for noon (now); some hours pass in a run
          --spoil SHARE  damage this share of the server's answers once home was seen, as 0.125 (0)
          --draw         draw every frame in software, and tell how long frames took

        FOLDER gets a picture of each screen and dialog that was met, and faults.txt: every error with the taps before it.
        refused.txt has what the server refused, and moves.txt every move, with errors and refusals where they came.
        held.txt counts the presenters that are gone and still in memory: a kind that is there by the dozen leaks.
        The player stays there too; XDG_DATA_HOME=FOLDER/player ./play goes on with them by hand.
        Fails when the player got stuck, or when an error was logged though no answer was spoilt.
        """;

    public int Seed { get; init; } = 1;
    public int Seconds { get; init; } = 120;
    public bool IsVeteran { get; init; }
    /// <summary>
    /// The clock is read once, when Read creates the plan; the copies made by "with" keep that
    /// moment.
    /// </summary>
    public DateTimeOffset Start { get; init; } = DateTimeOffset.UtcNow;
    /// <summary>
    /// At 0, any recorded fault fails the run. Above 0, faults don't, but getting stuck still does.
    /// </summary>
    public double SpoiltShare { get; init; }
    public bool Draws { get; init; }

    /// <summary>Returns null if an argument isn't understood.</summary>
    public static Plan? Read(string[] args)
    {
        if (args is [] or [['-', ..], ..])
            return null;
        var culture = CultureInfo.InvariantCulture;
        // Made absolute, so that PathOf doesn't depend on the working directory later.
        Plan? plan = new(Path.GetFullPath(args[0]));
        try
        {
            // An option with a value moves i itself, so "--seed 7" takes two steps. If the value
            // is missing at the end, the index runs past the array, and the catch below returns
            // null.
            for (var i = 1; plan is not null && i < args.Length; i++)
                plan = args[i] switch
                {
                    "--seed" => plan with { Seed = int.Parse(args[++i], culture) },
                    "--seconds" => plan with { Seconds = int.Parse(args[++i], culture) },
                    "--veteran" => plan with { IsVeteran = true },
                    "--date" => plan with { Start = InJapan(args[++i]) },
                    "--spoil" => plan with { SpoiltShare = double.Parse(args[++i], culture) },
                    "--draw" => plan with { Draws = true },
                    _ => null,
                };
            return plan;
        }
        catch (Exception error) when (error is FormatException or OverflowException or IndexOutOfRangeException)
        {
            return null;
        }
    }

    /// <summary>
    /// "2031-05-14" becomes 2031-05-14T12:00+09:00, which is 03:00 UTC.
    /// </summary>
    static DateTimeOffset InJapan(string time) =>
        DateTimeOffset.Parse($"{time}{(time.Contains('T') ? "" : "T12:00")}+09:00", CultureInfo.InvariantCulture);

    public string PathOf(params ReadOnlySpan<string> parts) => Path.Combine([Folder, .. parts]);
}
