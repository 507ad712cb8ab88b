using System.Reflection;
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.Server.Files;

/// <summary>Fingerprints of the code that makes assets, calculated by the build (Directory.Build.targets).</summary>
public static class Makers
{
    static readonly string _packers = Of(typeof(Makers), "Packers");

    public static string Pictures { get; } =
        $"{Of(typeof(ArtWork), "Pictures")} {_packers} {typeof(SKImage).Assembly.GetName().Version} {Print.Family}";

    public static string Sounds { get; } = $"{Of(typeof(ArtWork), "Sounds")} {_packers}";

    /// <summary>For the stills and films of stories, which use all of the art.</summary>
    public static string Stories { get; } = $"{Pictures} {Sounds} {Of(typeof(ArtWork), "Stories")} {Of(typeof(Makers), "FilmPacker")}";

    /// <summary>For assets that code in this folder helps to make.</summary>
    public static string All { get; } = $"{Pictures} {Sounds} {Of(typeof(Makers), "Files")}";

    static string Of(Type type, string set) =>
        type.Assembly.GetCustomAttributes<AssemblyMetadataAttribute>().Single(attribute => attribute.Key == set).Value!;
}
