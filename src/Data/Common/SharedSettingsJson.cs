namespace Tarvo.Data;

[JsonSourceGenerationOptions(NumberHandling = JsonNumberHandling.AllowReadingFromString)]
[JsonSerializable(typeof(SharedSettings))]
sealed partial class SharedSettingsJson : JsonSerializerContext;
