/*
 * Renders each tune and effect, measures its loudness and prints one row for it, in the order of
 * the lists although the work runs in parallel. MeasureTune and MeasureEffect both pass their wave
 * to Save, which writes a WAV file only if an argument named a folder.
 */
using System.Globalization;
using Tarvo.Art.Sound;
using Tarvo.Listen;

const string usage = """
    dotnet run -c Release --project tools/Listen              tells how loud every tune and effect is
    dotnet run -c Release --project tools/Listen -- FOLDER    saves them there as WAV files, too
    """;

// A single argument with a leading dash, such as --help, prints the usage instead of creating a
// folder of that name.
if (args.Length > 1 || args is [['-', ..]])
{
    Console.Error.WriteLine(usage);
    return 2;
}
var folder = args.Length == 1 ? Directory.CreateDirectory(args[0]).FullName : null;
// Rows are formatted on pool threads, which take the default culture, so both are set before the
// queries start.
CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;

Console.WriteLine(
    """
    Loudness in LUFS: with 10 more, a sound is twice as loud. "Laptop" is what a small loudspeaker gives of it.
    "Lead" is how far the melody stands above all the rest together: 0 to 3 is usual.

    Tune            Seconds   Loud  Laptop   Lead
    """
);
foreach (var line in Tunes.All.AsParallel().AsOrdered().Select(MeasureTune))
    Console.WriteLine(line);

Console.WriteLine(
    """

    Effect (its loudest 0.4 seconds)
    """
);
foreach (var line in SoundWork.Effects.AsParallel().AsOrdered().Select(MeasureEffect))
    Console.WriteLine(line);
return 0;

string MeasureTune(Tune tune)
{
    var (wave, melody, band) = (tune.Render(), new Wave(tune.Seconds, true), new Wave(tune.Seconds, true));
    tune.PlayMelody(melody);
    tune.PlayBand(band);
    // Both parts get the tune's echo before they are measured: -18 for the melody against -20 for
    // the band gives +2.0.
    var lead = Loudness.Whole(Room.Add(melody, tune.Echo)) - Loudness.Whole(Room.Add(band, tune.Echo));
    Save(tune.Name, wave);
    return $"{tune.Name, -15} {tune.Seconds, 7:0.0} {Loudness.Whole(wave), 6:0.0} {Loudness.Whole(wave, true), 7:0.0} {lead, 6:+0.0;-0.0}";
}

string MeasureEffect(string name)
{
    var wave = SoundWork.Paint(name);
    Save(name, wave);
    return $"{name, -15} {(double)wave.Length / Wave.Rate, 7:0.0} {Loudness.Peak(wave), 6:0.0} {Loudness.Peak(wave, true), 7:0.0}";
}

void Save(string name, Wave wave)
{
    if (folder is not null)
        File.WriteAllBytes(Path.Combine(folder, name + ".wav"), wave.ToWav());
}
