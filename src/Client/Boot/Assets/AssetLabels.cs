using Tarvo.AutoGenerate.Enum;

namespace Tarvo.Core;

/// <summary>The labels that are downloaded before the game begins.</summary>
static class AssetLabels
{
    /// <summary>Part of the program itself, and never downloaded.</summary>
    public const string Default = "default";

    /// <summary>Everything that the tutorial needs.</summary>
    public const string Preload = nameof(USED_ASSET_LABEL.Preload);

    /// <summary>In the order of their numbers. A bundle that several of them need belongs to the first.</summary>
    public static List<string> Initial { get; } =
    [.. System.Enum.GetNames<USED_ASSET_LABEL>().Except(System.Enum.GetNames<NOT_INITIAL_DOWNLOAD_LABEL>())];

    /// <summary>0 for a label that the game doesn't know.</summary>
    public static int NumberOf(string label) => System.Enum.TryParse<USED_ASSET_LABEL>(label, out var known) ? (int)known : 0;
}
