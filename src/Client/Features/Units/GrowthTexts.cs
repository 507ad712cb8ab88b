/*
 * Holds the shortage message that GrowthStep takes as its default.
 */
namespace Tarvo.Shared;

static class GrowthTexts
{
    public const string Shortage = "強化素材が不足しています";
}
