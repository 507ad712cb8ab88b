using System.Text.Json.Serialization;

namespace Tarvo.Model;

[JsonSourceGenerationOptions(NumberHandling = JsonNumberHandling.AllowReadingFromString)]
[JsonSerializable(typeof(ClientSettings.OwnSettings))]
sealed partial class OwnSettingsJson : JsonSerializerContext;
