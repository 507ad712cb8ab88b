using System.Text.Json.Serialization;

namespace Mirel.Engine;

/// <summary>Generated serialisers for <see cref="PreferenceStore"/>. Reflection would delay the window at the start.</summary>
[JsonSerializable(typeof(Dictionary<string, string>))]
[JsonSerializable(typeof(SortedDictionary<string, string>))]
sealed partial class PreferenceJson : JsonSerializerContext;
