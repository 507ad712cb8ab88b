using System.Text.Json.Serialization;

namespace Mirel.Engine;

/// <summary>The forms of <see cref="PreferenceStore"/>, written by the compiler: finding them out at the start would delay the window.</summary>
[JsonSerializable(typeof(Dictionary<string, string>))]
[JsonSerializable(typeof(SortedDictionary<string, string>))]
sealed partial class PreferenceJson : JsonSerializerContext;
