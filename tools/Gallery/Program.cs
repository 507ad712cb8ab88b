/*
 * Draws samples to PNG files without a window, lists their names, or hands one to LiveWindow. The
 * arguments are first split into options and plain words, and the pattern of the plain words then
 * chooses the action. Draw does the work for one sample or for many; it reads the size, moment and
 * text options from the variables above it. The exit code is 0 for success, 1 for a failed sample
 * and 2 for wrong usage.
 */
using System.Diagnostics;
using System.Globalization;
using Mirel.Engine;
using Tarvo.Core;
using Tarvo.Gallery;
using Tarvo.Kit;
using Tarvo.Shared;

const string usage = """
    dotnet run --project tools/Gallery -- list
    dotnet run --project tools/Gallery -- NAME FILE.png [--size 1920x1080] [--after SECONDS]
    dotnet run --project tools/Gallery -- all FOLDER [PREFIX…] [--size 1920x1080] [--after SECONDS] [--texts]    names what is cut or too small
    dotnet run --project tools/Gallery -- show NAME [--size 1920x1080] [--after SECONDS]    in a window; says what it costs
    """;

var plain = new List<string>();
var (width, height, after, texts) = (1920, 1080, (double?)null, false);
try
{
    for (var i = 0; i < args.Length; i++)
        if (args[i] == "--size")
        {
            // "1600x900" gives 1600 and 900. A missing value or a size without an x runs past the
            // end of an array, which the catch below answers with the usage text.
            var size = args[++i].Split('x');
            (width, height) = (int.Parse(size[0]), int.Parse(size[1]));
        }
        else if (args[i] == "--texts")
            texts = true;
        else if (args[i] == "--after")
            after = double.Parse(args[++i], CultureInfo.InvariantCulture);
        else
            plain.Add(args[i]);
}
catch (Exception error) when (error is FormatException or IndexOutOfRangeException)
{
    Console.Error.WriteLine(usage);
    return 2;
}

Samples.Gather();
switch (plain)
{
    case ["list"]:
        foreach (var name in Samples.Names)
            Console.WriteLine(name);
        return 0;
    case ["all", var folder, .. var prefixes]:
        var chosen = Samples.Names.Where(name =>
            prefixes.Count == 0 || prefixes.Any(prefix => name.StartsWith(prefix, StringComparison.Ordinal))
        );
        // Count goes through all chosen samples, whereas Any would stop at the first failure and
        // leave the rest undrawn.
        return chosen.ToArray().Count(name => !Draw(name, Path.Combine(folder, name + ".png"))) > 0 ? 1 : 0;
    case ["show", var name]:
        return LiveWindow.Show(name, width, height, after ?? Samples.MomentOf(name));
    // This pattern takes any two words, so it has to stand after "all" and "show", which can also
    // come with just one more word.
    case [var name, var file]:
        return Draw(name, file) ? 0 : 1;
    default:
        Console.Error.WriteLine(usage);
        return 2;
}

bool Draw(string name, string file)
{
    if (Samples.Find(name) is not { } sample)
    {
        Console.Error.WriteLine($"There is no sample named {name}. \"list\" shows all.");
        return false;
    }
    var clock = Stopwatch.StartNew();
    using var game = new HeadlessGame(width, height) { AwaitsAnswers = true };
    // A folder for each sample, so that none finds what another has saved.
    var saves = Directory.CreateTempSubdirectory("tarvo-gallery");
    Storage.Open(saves.FullName);
    try
    {
        ClientStart.Prepare();
        AddressableLoader.I = new PaintedAssets();
        SceneSkeleton.BuildEmpty(game.Stage.Scenes.Active);
        sample.Copy(game.Stage.Scenes.Find("UICanvas"));
        game.Run(after ?? Samples.MomentOf(name));
        game.SavePicture(file);
        if (texts)
            NameBadTexts(name, game);
    }
    catch (Exception error)
    {
        // The error ends only this sample: the caller gets false and can go on with the next.
        Console.Error.WriteLine($"{name}: {error}");
        return false;
    }
    finally
    {
        saves.Delete(recursive: true);
    }
    foreach (var line in game.LinesOf(LogLevel.Error))
        Console.Error.WriteLine($"{name}: {line}");
    Console.WriteLine($"{name} -> {file} ({clock.ElapsedMilliseconds} ms)");
    // Errors that the game logged also make the sample fail, even though its picture has been
    // saved.
    return game.LinesOf(LogLevel.Error).Count == 0;
}

// No text may be smaller than 20 on 1920 x 1080.
static void NameBadTexts(string name, HeadlessGame game)
{
    foreach (var label in game.Labels())
    {
        // The size as seen: the font's, times the shrinking by the layout, times the scale in the
        // world, whose sign is dropped for mirrored labels. A font of 24 shrunk to 0.8 gives 19.2
        // and is named; 40 at half scale gives 20 and passes. The limit is 19.5 because that still
        // rounds to 20.
        var size = label.FontSize * label.Layout.Shrunk * Math.Abs(label.Place.WorldScale.X);
        if (size < 19.5f || label.Layout.IsCut)
            Console.WriteLine($"{name}: {size:0} {(label.Layout.IsCut ? "cut " : "")}{label.Text.ReplaceLineEndings(" ")}");
    }
}
