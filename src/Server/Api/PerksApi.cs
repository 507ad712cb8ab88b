namespace Tarvo.Server.Api;

/// <summary>Perks: abilities that units are granted by lot.</summary>
sealed class PerksApi : IApi
{
    public void Map(ApiRoutes routes)
    {
        routes.Get("perk", call => call.AnswerWhole("u.perk_party_units u.items u.units u.gem"));
        routes.Get("perk/perk_tables", call => call.AnswerWhole("m.perk_table_masters"));
    }
}
