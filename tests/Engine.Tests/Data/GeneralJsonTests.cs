namespace Encore.Engine.Tests;

public class GeneralJsonTests
{
    private sealed class Variable(string idVariable, string? value)
    {
        public string? value = value;

        public Guid IdVariable { get; } = Guid.Parse(idVariable);
    }

    [Fact]
    public void Constructors_take_members_of_their_parameters_names_whatever_the_case()
    {
        const string Text = """[{"value":null,"IdVariable":"1aa137ee-33c7-4e97-bba1-b6ea1454825f"},{"value":"{\"é\":1}","IdVariable":"00000000-0000-0000-0000-000000000001"}]""";
        Assert.Equal(Text, GeneralJson.Write(GeneralJson.Read<List<Variable>>(Text)));
        Assert.Equal(Text, GeneralJson.Write(GeneralJson.Read<List<Variable>>(Text.Replace("IdV", "idV").Replace("value\":null,", "other\":5,"))));
        Assert.Equal("""{"coins":3}""", GeneralJson.Write(GeneralJson.Read<Dictionary<string, int>>("""{ "coins" : 3 }""")));
        Assert.Null(GeneralJson.Read<List<Variable>>(""));
        Assert.Null(GeneralJson.Read<List<Variable>>("null"));
    }
}
