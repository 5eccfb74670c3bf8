using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.Json;

namespace Encore.Engine;

/// <summary>Classes and structures: their fields in declared order, those of base classes first.</summary>
internal sealed class RecordForm(Type type) : Form
{
    private Member[]? members;
    private byte[]? absent;

    private Member[] Members => members ??= FindMembers(type);

    public override object? Empty => type.IsValueType ? Activator.CreateInstance(type) : null;

    /// <summary>Whether values of a type can be records: our own classes and structures, except for what lives in scenes.</summary>
    public static bool Fits(Type type) =>
        !type.IsInterface && !type.IsPrimitive && !type.IsPointer && !type.ContainsGenericParameters
        && type.Namespace?.Split('.')[0] is not ("System" or "Microsoft")
        && !type.IsAssignableTo(typeof(Delegate)) && !type.IsAssignableTo(typeof(IMortal));

    /// <summary>A new record; one whose constructors all ask for something starts with empty texts and lists.</summary>
    public static object New(Type type)
    {
        if (type.IsValueType || type.GetConstructor(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, []) is not null)
            return Activator.CreateInstance(type, nonPublic: true)!;
        var record = RuntimeHelpers.GetUninitializedObject(type);
        foreach (var member in FindMembers(type)) member.Field.SetValue(record, member.Form.Empty);
        return record;
    }

    public override void Write(Utf8JsonWriter json, object? value)
    {
        if (value is null)
        {
            WriteAbsent(json);
            return;
        }
        json.WriteStartObject();
        foreach (var member in Members)
        {
            json.WritePropertyName(member.Name);
            member.Form.Write(json, member.Field.GetValue(value));
        }
        json.WriteEndObject();
    }

    public override object? Read(JsonElement json, object? current, FormReader reader)
    {
        if (json.ValueKind == JsonValueKind.Object)
        {
            if (DataKinds.Choose(json, type, reader) is not { } kind) return current;
            var record = current is not ISharedValue && current?.GetType() == kind ? current : New(kind);
            ((RecordForm)Of(kind)!).Fill(record, json, reader);
            return record;
        }
        if (json.ValueKind != JsonValueKind.Null) reader.Refuse(json, "an object", null);
        return current ?? (type.IsAbstract ? null : New(type));
    }

    /// <summary>Overwrites the members that the JSON names.</summary>
    public void Fill(object record, JsonElement json, FormReader reader)
    {
        var next = 0;
        foreach (var item in json.EnumerateObject())
        {
            var count = reader.Count;
            if (Find(item, ref next) is { } member)
            {
                var value = member.Form.Read(item.Value, member.Field.GetValue(record), reader);
                if (value is not FormReader.Reference) member.Field.SetValue(record, value);
                if (reader.Count > count) Remark(reader, count, member, value, record);
            }
            else if (reader.Table is not null && item.Name is not ("$kind" or "$name"))
            {
                reader.Report($"{record.GetType().Name} has no such field");
                reader.Locate(count, "." + item.Name);
            }
        }
    }

    private static void Remark(FormReader reader, int count, Member member, object? value, object record)
    {
        reader.Locate(count, "." + member.Field.Name);
        if (value is FormReader.Reference || member.Field.FieldType.IsValueType) reader.Link(value, v => member.Field.SetValue(record, v));
    }

    /// <summary>Members mostly come in the order in which they were written.</summary>
    private Member? Find(JsonProperty item, ref int next)
    {
        for (var i = 0; i < Members.Length; i++)
        {
            var at = (next + i) % Members.Length;
            if (!item.NameEquals(Members[at].Name.EncodedUtf8Bytes)) continue;
            next = at + 1;
            return Members[at];
        }
        return null;
    }

    /// <summary>An absent record is written as a new one, so that every reader finds all its members.</summary>
    private void WriteAbsent(Utf8JsonWriter json)
    {
        lock (this)
        {
            if (absent is null)
            {
                // Stands while the new record is written: it may hold absent records of its own kind.
                absent = "null"u8.ToArray();
                if (!type.IsAbstract) absent = PlainRecord.WriteBytes(this, New(type));
            }
        }
        json.WriteRawValue(absent, skipInputValidation: true);
    }

    private static Member[] FindMembers(Type type)
    {
        var found = new List<Member>();
        for (var t = type; t is not null && t != typeof(object) && t != typeof(DataAsset); t = t.BaseType)
            found.InsertRange(0,
                from field in t.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
                where field.IsPublic ? !field.IsDefined(typeof(NonSerializedAttribute)) : field.IsDefined(typeof(SerializedAttribute))
                orderby field.MetadataToken
                let form = Of(field.FieldType)
                where form is not null
                select new Member(field, form, JsonEncodedText.Encode(field.Name)));
        return [.. found];
    }

    private sealed record Member(FieldInfo Field, Form Form, JsonEncodedText Name);
}
