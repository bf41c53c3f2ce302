/*
 * Runs one write, read and remove sequence through RememberedStorage over two kinds of broken
 * storage, expecting the answers that memory alone gives.
 */
import { expect, test } from "vitest";
import { type KeyValueStorage, RememberedStorage } from "./key_value_storage";

test.each([
  {
    page: "forbids storage",
    open: (): KeyValueStorage => {
      throw new Error("SecurityError");
    },
  },
  {
    page: "fails at each access",
    // Opening succeeds here, so the error comes only from the call made on the result.
    open: (): KeyValueStorage => {
      const fail = () => {
        throw new Error("QuotaExceededError");
      };
      return { getItem: fail, setItem: fail, removeItem: fail };
    },
  },
])("a page that $page leaves a storage in memory", ({ open }) => {
  const storage = new RememberedStorage(open);
  expect(storage.getItem("device_id")).toBeNull();
  storage.setItem("device_id", "a1");
  expect(storage.getItem("device_id")).toBe("a1");
  storage.removeItem("device_id");
  expect(storage.getItem("device_id")).toBeNull();
});
