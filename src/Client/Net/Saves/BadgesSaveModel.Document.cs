/*
 * Holds what the badge model writes to disk: the codes already seen, and the counts that can't be
 * taken from the length of a list. The other part of the class fills the lists and copies the
 * saved counts into its observable values. The JSON names are the keys in documents already saved
 * on devices, so after a renaming the value under the old key would no longer be found.
 */
using System.Text.Json.Serialization;
using Tarvo.Data.Json;

namespace Tarvo.Model;

partial class BadgesSaveModel
{
    public sealed class Document : Record
    {
        /// <summary>
        /// Set separately from the codes below: adding a background code leaves it unchanged.
        /// </summary>
        [JsonPropertyName("_homeBackgroundInventoryCount")]
        public int HomeBackgroundInventoryCount { get; set; }

        [JsonPropertyName("_homeBackgroundCodes")]
        public List<string> HomeBackgroundCodes { get; set; } = [];

        /// <summary>
        /// The unit count is the length of this list, so none is saved beside it.
        /// </summary>
        [JsonPropertyName("_unitCodes")]
        public List<string> UnitCodes { get; set; } = [];

        [JsonPropertyName("_paidGemShopItemsCodes")]
        public List<string> PaidGemShopItemsCodes { get; set; } = [];

        /// <summary>
        /// Not pruned at login, unlike the gacha and paid gem shop lists.
        /// </summary>
        [JsonPropertyName("_paymentShopCodesV2")]
        public List<string> PaymentShopCodesV2 { get; set; } = [];

        [JsonPropertyName("_viewdGachaCodes")]
        public List<string> ViewdGachaCodes { get; set; } = [];

        [JsonPropertyName("_questGroupCodes")]
        public List<string> QuestGroupCodes { get; set; } = [];

        /// <summary>
        /// Empty until a day is stored, and again once SetLastDate gets null.
        /// </summary>
        [JsonPropertyName("_lastTrainingDate")]
        public string LastTrainingDate { get; set; } = "";

        [JsonPropertyName("_profileBackgroundCount")]
        public int ProfileBackgroundCount { get; set; }

        [JsonPropertyName("_profileBackgroundCodes")]
        public List<string> ProfileBackgroundCodes { get; set; } = [];

        [JsonPropertyName("_profileUnitCount")]
        public int ProfileUnitCount { get; set; }

        [JsonPropertyName("_profileUnitCodes")]
        public List<string> ProfileUnitCodes { get; set; } = [];

        [JsonPropertyName("_profileSealCount")]
        public int ProfileSealCount { get; set; }

        [JsonPropertyName("_profileSealCodes")]
        public List<string> ProfileSealCodes { get; set; } = [];

        [JsonPropertyName("_profileOtherItemCount")]
        public int ProfileOtherItemCount { get; set; }

        [JsonPropertyName("_profileOtherItemCodes")]
        public List<string> ProfileOtherItemCodes { get; set; } = [];
    }
}
